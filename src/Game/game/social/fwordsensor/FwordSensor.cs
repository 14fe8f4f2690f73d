using System.Text;

namespace brav.vrk.battle.fwordsensor;

/// <summary>Finds and masks forbidden words. Until the lists are loaded, every text passes.</summary>
public sealed class FwordSensor
{
    public const char FWORD_REREPLACE_SYMBOL = '*';

    public static readonly FwordSensor Instance = new();

    private readonly TrieTree tree = new();
    private readonly StringBuilder builder = new();

    /// <summary>Adds the words of a text, each of which ends with a line break.</summary>
    public void LoadSensitive(string text)
    {
        builder.Clear();
        foreach (var character in text)
        {
            var lower = getLowerChar(character);
            if (lower is '\r' or '\n')
            {
                tree.Insert(builder.ToString());
                builder.Clear();
            }
            else if (!tree.IsNonsense(lower))
                builder.Append(lower);
        }
    }

    public void LoadNonsense(string text)
    {
        foreach (var character in text)
            if (character is not ('\r' or '\n'))
                tree.AddNonsense(getLowerChar(character));
    }

    public bool HasFword(string text)
    {
        var lower = text.ToLowerInvariant();
        for (var i = 0; i < lower.Length; i++)
            if (tree.IndexOfFword(lower, i) >= 0)
                return true;
        return false;
    }

    /// <summary>Returns the text with its forbidden words masked. Filler characters between their letters stay.</summary>
    public string Replace(string text)
    {
        var lower = text.ToLowerInvariant();
        builder.Clear();
        for (var i = 0; i < text.Length; i++)
        {
            var end = tree.IndexOfFword(lower, i);
            if (end < 0)
            {
                builder.Append(text[i]);
                continue;
            }
            for (; i <= end; i++)
                builder.Append(tree.IsNonsense(lower[i]) ? text[i] : FWORD_REREPLACE_SYMBOL);
            i--;
        }
        return builder.ToString();
    }

    public static char getLowerChar(char character) => character is >= 'A' and <= 'Z' ? (char)(character + ('a' - 'A')) : character;
}
