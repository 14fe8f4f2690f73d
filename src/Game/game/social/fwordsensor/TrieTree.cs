namespace brav.vrk.battle.fwordsensor;

/// <summary>Forbidden words by their letters. Nonsense is what people put between the letters to slip through.</summary>
public sealed class TrieTree
{
    private readonly TrieNode root = new(' ');
    private readonly HashSet<char> nonsense = [];

    /// <summary>A word that gets a longer one behind it no longer counts by itself.</summary>
    public void Insert(string word)
    {
        var node = root;
        foreach (var unit in word)
        {
            if (node.Next(unit) is not { } next)
            {
                next = new TrieNode(unit);
                node.children.Add(unit, next);
                node.isLeaf = false;
            }
            node = next;
        }
        node.isLeaf = true;
    }

    /// <summary>
    /// The last place of the forbidden word that begins at a place, or -1. It follows the longest way and doesn't turn
    /// back to a shorter word.
    /// </summary>
    public int IndexOfFword(string text, int start)
    {
        var node = root;
        var end = -1;
        for (var i = start; i < text.Length; i++)
        {
            if (IsNonsense(text[i]))
                continue;
            if (node.Next(text[i]) is not { } next)
                break;
            node = next;
            end = i;
        }
        return node.isLeaf ? end : -1;
    }

    public void AddNonsense(char unit) => nonsense.Add(unit);

    public bool IsNonsense(char unit) => nonsense.Contains(unit);
}
