#!/usr/bin/perl
# Names each operation of a header that neither the game, nor a screen, nor the gallery calls, and then fails:
# whoever needs it later would not know how it is used, or whether it still works. What the gallery alone calls
# stands last in its class, so that a reader of the game comes to it last.
use strict;
use warnings;
use utf8;
use open qw(:std :encoding(UTF-8));

chdir($ARGV[0] // '.') or die;
my $nested = qr/(\((?:[^()]|(?1))*\))/;
my $type = qr/\ *(?!return|co_|throw|else|case|new|delete|using|friend)\w[\w:<>,.*&\ \[\]]*[\ *&>]/;
my (%named, %declared, %values, %described, %byGame, %early);
# The programs for people who work on the game count like the game; its tests don't.
my @rooms = grep { -d } qw(src tests tools data/screens data/tables);
for my $file (split /\n/, `find @rooms -name '*.h' -o -name '*.cpp' -o -name '*.xml'`) {
    next if $file =~ /Test\.cpp$/;
    open(my $source, '<', $file) or die "$file: $!";
    my $text = do { local $/; <$source> };
    # The engine and the base are there for whoever builds on them.
    if ($file =~ m{^src/(?!engine/|base/).*\.h$}) {
        my $isLast;
        for (split /\n/, $text) {
            $isLast = 0 if /^(?:class|struct) /;
            $isLast = 1 if /For whoever builds on it/;
            $early{$1} = $file if !$isLast && /^\ +$type(\w*[A-Z\p{Han}]\w*)\(/;
        }
    }
    if ($file !~ /\.xml$/) {
        # Comments and texts call nobody, and a list of what screens may call is no call either.
        $text =~ s{"(?:[^"\\\n]|\\.)*"|//.*}{""}g;
        $text =~ s{\bDESCRIBE$nested}{$described{$_} = 1 for $1 =~ m/\w+/g; ''}ge;
        # A definition begins at the beginning of its line.
        $text =~ s{^(?!\s)([^;{}()=]*?)\b\w+::(\w+)(?=\()}{$1}gm;
    }
    if ($file =~ /^src.*\.h$/) {
        # Names in small letters alone belong to the language.
        $text =~ s{^($type)(\w*[A-Z\p{Han}]\w*)(?=(\(\)\ const)?)(?=\()}{
            $declared{$2} //= $file;
            $values{$2} = 1 if $3;
            $1}gmex;
    }
    $named{$_} = 1 for $text =~ /\w+/g;
    next if $file =~ m{^tests/gallery/};
    $byGame{$_} = 1 for $text =~ /\w+/g;
}
die "no operation is declared: this check looks in the wrong place\n" unless %declared;
# What a record describes is saved, also when it is worked out.
my @idle = grep { !$named{$_} && !($values{$_} && $described{$_}) } sort keys %declared;
print "$declared{$_}: nobody calls $_\n" for @idle;
my @early = grep { $named{$_} && !$byGame{$_} } sort keys %early;
print "$early{$_}: only the gallery calls $_, which belongs below \"For whoever builds on it\"\n" for @early;
exit(@idle || @early ? 1 : 0);
