using Engine;

namespace game.ui.uidata.chat;

// The options that a template can set for a field that takes a name or remembers its text.
public sealed partial class FChatInput
{
    [Stored] public NameRule nameRule;

    /// <summary>The preference key under which the value is kept; empty keeps nothing.</summary>
    [Stored] public string savedAs = "";

    public enum NameRule
    {
        None,

        /// <summary>Lower-case letters and digits.</summary>
        Username,

        /// <summary>Capitalised words, with at most one apostrophe.</summary>
        Name,

        /// <summary>Anything but white space and "@".</summary>
        CH_Name,
    }

    public void SaveValue()
    {
        if (savedAs.Length == 0)
            return;
        if (Value.Length == 0)
            Preferences.Remove(savedAs);
        else
            Preferences.Set(savedAs, Value);
    }

    public void LoadValue()
    {
        if (savedAs.Length > 0)
            Value = Preferences.GetText(savedAs, missing: Value);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LoadValue();
        Changed += _ => SaveValue();
    }

    protected override char? Validate(ReadOnlySpan<char> before, char character) => nameRule switch
    {
        NameRule.Username => char.IsAsciiLetterOrDigit(character) ? char.ToLowerInvariant(character) : null,
        NameRule.Name => validateName(before, character),
        NameRule.CH_Name when character is ' ' or '@' => null,
        _ => base.Validate(before, character),
    };

    private static char? validateName(ReadOnlySpan<char> before, char character) => (before.Length == 0 ? ' ' : before[^1], character) switch
    {
        (' ' or '\'', ' ' or '\'') => null,
        (_, ' ') => character,
        (_, '\'') => before.Contains('\'') ? null : character,
        _ when !char.IsAsciiLetter(character) => null,
        (' ', _) => char.ToUpperInvariant(character),
        ('\'', _) => character,
        _ => char.ToLowerInvariant(character),
    };
}
