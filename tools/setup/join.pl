#!/usr/bin/perl
# Joins sources in batches, so that the headers they share are read once a batch and not once a file:
#
#     join.pl FOLDER BELOW SOURCE...
#
# writes the batches to the folder and prints what is left to compile: the batches, and sources that stay alone.
# The sources of a room are joined, a dozen at a time. What a file keeps to itself, in a namespace without a name,
# would meet its namesakes there: such files come into different batches, and who has a namesake in a header stays
# alone. So nobody has to know what a neighbour calls its constants.
use strict;
use warnings;

my ($folder, $below, @sources) = @ARGV;
my $size = 12;

sub text_of {
    my ($file) = @_;
    open my $in, '<', $file or return '';
    local $/;
    return <$in> // '';
}

# The names that a text declares outside of classes and functions, each after its namespace; of a source only those
# it keeps to itself. They stand at the beginning of a line, as the house's format has it.
sub names {
    my ($text, $own) = @_;
    my ($space, $private, @names) = ('', 0);
    for (split /\n/, $text) {
        if (/^namespace (\S+) \{/) { $space = $1 }
        elsif (/^namespace \{/) { $private = 1 }
        elsif (/^\} \/\/ namespace$/) { $private = 0 }
        elsif (/^\} \/\/ namespace/) { $space = '' }
        next if $own && !$private || !/^[^\s#}\/]/ || /^(namespace|using namespace|template|extern|TEST\w*\()/;
        if (/^(?:struct|class|enum class|enum|union|using|ENUMERATION\()\s*([^\s:;,({=]+)/) {
            push @names, "${space}::$1";
            next;
        }
        1 while s/<[^<>]*>//g;
        push @names, "${space}::$2" if /^[^({=;]*?(^|[\s&*])([^\s&*:({=;\[]+)(?:\[.*?\])?\s*[({=;]/;
    }
    return @names;
}

my %shared = map { $_ => 1 } map { names(text_of($_)) } split /\n/, `find src tests -name '*.h'`;
my (@left, %batches);
for my $source (sort @sources) {
    my $text = text_of($source);
    my @own = names($text, 1);
    my ($path) = $source =~ m{^\Q$below\E/(.*)};
    if (!$path || grep { $shared{$_} } @own) {
        push @left, $source;
        next;
    }
    # Whoever takes the names of a namespace as its own shares a batch with its like.
    my $kind = join '_', $path =~ m{^([^/]+)}, $text =~ /^using namespace (\w+);/mg;
    my $number = 0;
    ++$number while $batches{$kind}[$number] &&
        (@{$batches{$kind}[$number]{files}} >= $size || grep { $batches{$kind}[$number]{names}{$_} } @own);
    push @{$batches{$kind}[$number]{files}}, $path;
    $batches{$kind}[$number]{names}{$_} = 1 for @own;
}

my %written;
for my $kind (sort keys %batches) {
    my $number = 0;
    for my $batch (@{$batches{$kind}}) {
        my $file = "$folder/$kind" . ++$number . '.cpp';
        my $text = join '', map { "#include \"$_\"\n" } @{$batch->{files}};
        $written{$file} = 1;
        push @left, $file;
        next if text_of($file) eq $text;
        open my $out, '>', $file or die "$file: $!\n";
        print $out $text;
        close $out or die "$file: $!\n";
    }
}
unlink grep { !$written{$_} } glob "$folder/*.cpp";
print join(';', @left);
