#!/usr/bin/perl
# Which file names something of another header and includes it nowhere. Compiled in a batch, beside others that do,
# it would go unnoticed until somebody builds file by file. Reads the text as the house's format has it.
#
#     includes.pl [FOLDER]      with a folder, its src/ is read instead of ours
use strict;
use warnings;

chdir $ARGV[0] or die "$ARGV[0]: $!\n" if @ARGV;
my @files = split /\n/, `find @{[grep { -d } 'src', 'tests']} -name house -prune -o -name '*.h' -print -o -name '*.cpp' -print | sort`;
my %standard = map { $_ => 1 } qw(any atomic bitset chrono deque filesystem future list mutex queue random set span
    stack thread unordered_map unordered_set variant);

my (%text, %included, %home, %declared, %whole, %announced);
for my $file (@files) {
    open my $in, '<', $file or die "$file: $!\n";
    local $/;
    my $text = <$in>;
    $included{$file} = [$text =~ /^#include ["<]([^">]+)[">]/mg];
    $text =~ s{//[^\n]*|/\*.*?\*/|R"(\w*)\(.*?\)\1"|"(?:\\.|[^"\\\n])*"|^#[^\n]*}{ }gms;
    $text{$file} = $text;
    $declared{$file}{$1} = 1 while $text =~ /\b(?:class|struct|using|typename)\s+(\w+)/g;
    $whole{$file}{$1} = 1 while $text =~ /\b(?:class|struct|using|typename)\s+(\w+)(?!\w|;)/g;
    $announced{$file}{$1} = 1 while $text =~ /\benum class (\w+);/g;
    # Behind these a type may stand.
    $text{$file} =~ s/\b(?:const|constexpr|static|inline|mutable|virtual|return|new|else|co_return|co_await)\b\s*//g;
    next if $file !~ /\.h$/;
    while ($text =~ /^(?:struct|class|enum class|using|ENUMERATION\()\s*([^\s:;,({=<]+)(?!\S*;)/mg) {
        $home{$1}{$file} = 1;
    }
}

# All that a file includes, and what those do.
my %seen;
sub reached {
    my ($file) = @_;
    return $seen{$file} if $seen{$file};
    my %all = ($file => 1);
    $seen{$file} = \%all;
    for my $name (@{$included{$file} // []}) {
        my ($found) = grep { $included{$_} } "src/$name", "tests/$name";
        $all{$name} = 1;
        $all{$_} = 1 for $found ? keys %{reached($found)} : ();
    }
    return \%all;
}

my @suspects;
for my $file (@files) {
    my $reached = reached($file);
    my %known = map { %{$declared{$_} // {}} } keys %$reached;
    my %missing;
    while ($text{$file} =~ /\bstd::(\w+)/g) { $missing{"<$1>"} = 1 if $standard{$1} && !$reached->{$1} }
    # Where a type may stand: not behind another one, as the name of a member does.
    while ($text{$file} =~ /(?<![\w.:])(?<![\w>&*]\s)(?<!->)([^\W\d]\w*)(?=[&*>]|::|\s+[^\W\d]|\{)/g) {
        my $homes = $home{$1} or next;
        $missing{$1} = 1 if !$known{$1} && !grep { $reached->{$_} } keys %$homes;
    }
    # A name that was only announced is not enough for a base or what belongs to the type, nor, except for
    # enumerations, for a member.
    while ($text{$file} =~ /^\s+(?:std::optional<)?(\w+)>? \w+(?: = [^;]+|\{[^;]*\})?;|public (\w+)|(?<![\w:>.])(\w+)::(?!\*)/gm) {
        my $name = $1 // $2 // $3;
        my @enough = $1 ? (\%whole, \%announced) : \%whole;
        my $homes = $home{$name} or next;
        next if grep { $reached->{$_} } keys %$homes;
        next if grep { my $kind = $_; grep { $kind->{$_}{$name} } keys %$reached } @enough;
        $missing{$name} = 1;
    }
    push @suspects, [$file, sort keys %missing] if %missing;
}
print "$$_[0] does not include what it needs: @$_[1 .. $#$_]\n" for @suspects;
exit(@suspects > 0);
