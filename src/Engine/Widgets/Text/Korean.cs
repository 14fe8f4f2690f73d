namespace Engine.Widgets;

/// <summary>Counts the letter keys that were pressed for a Korean text: two or more for each syllable.</summary>
internal static class Korean
{
    /// <summary>The endings of syllables in the order of Unicode, where the first of 28 syllables has none.</summary>
    private const string Endings = " ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ";

    /// <summary>Letters without a key of their own. They are made of two others.</summary>
    private const string Pairs = "ㄳㄵㄶㄺㄻㄼㄽㄾㄿㅀㅄㅘㅙㅚㅝㅞㅟㅢ";

    public static int CountLetters(ReadOnlySpan<char> text)
    {
        var count = 0;
        foreach (var character in text)
            count += CountLetters(character);
        return count;
    }

    /// <summary>Returns 0 if the character isn't Korean.</summary>
    public static int CountLetters(char character) => character switch
    {
        >= '가' and <= '힣' => 1 + CountLetters(VowelOf(character)) + CountLetters(Endings[(character - '가') % Endings.Length]),
        >= 'ㄱ' and <= 'ㅣ' => Pairs.Contains(character) ? 2 : 1,
        _ => 0,
    };

    private static char VowelOf(char syllable) => (char)('ㅏ' + (syllable - '가') / Endings.Length % ('ㅣ' - 'ㅏ' + 1));
}
