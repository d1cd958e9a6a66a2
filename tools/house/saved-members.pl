#!/usr/bin/perl
# Names each member of a saved record that its DESCRIBE list lacks, and then fails: it would be gone after the
# next start.
use strict;
use warnings;
use utf8;
use open qw(:std :encoding(UTF-8));

chdir($ARGV[0] // '.') or die;
my (%types, @waiting);
for my $file (split /\n/, `find src -name '*.h' -o -name '*.cpp'`) {
    open(my $source, '<', $file) or die "$file: $!";
    my $text = do { local $/; <$source> };
    push @waiting, $text =~ /WillRead<(\w+)>/g;
    next unless $file =~ /\.h$/;
    $text =~ s{//.*}{}g;
    while ($text =~ /^(?:struct|class) (\w+)(?: final)?(?: : ([^{]*?))?\s*\{(.*?)^\};/gms) {
        $types{$1} = {file => $file, bases => $2 // '', body => $3};
    }
}

my (%seen, $failed);
while (defined(my $name = pop @waiting)) {
    my $type = $types{$name} or next;
    next if $seen{$name}++;
    push @waiting, $type->{bases} =~ /(\w+)/g;
    my %described = $type->{body} =~ /DESCRIBE\(([^;]*?)\)\s*(?:\n|$)/s ? map { $_ => 1 } $1 =~ /(\w+)/g : ();
    my ($depth, @missing) = (0);
    for my $line (split /\n/, $type->{body}) {
        if ($depth == 0 && $line !~ /^    (?:static|using|friend|return|enum |class |struct )/
            && $line =~ /^    ([\w:]+(?:<.*>)?[*&]?) (\w+)(?: = [^()]*|\{[^()]*\})?;$/) {
            my ($kind, $member) = ($1, $2);
            push @waiting, $kind =~ /(\w+)/g;
            push @missing, $member unless $described{$member};
        }
        $depth += ($line =~ tr/{//) - ($line =~ tr/}//);
    }
    next unless @missing;
    print "$type->{file}: $name does not save: @missing\n";
    $failed = 1;
}
die "no record is saved: this check looks in the wrong place\n" unless %seen;
exit($failed ? 1 : 0);
