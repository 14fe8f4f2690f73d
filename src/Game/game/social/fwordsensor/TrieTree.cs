namespace brav.vrk.battle.fwordsensor;

/// <summary>Forbidden words by their letters. Nonsense is what people put between the letters to slip through.</summary>
public sealed class TrieTree
{
    private readonly TrieNode root = new(' ');
    private readonly HashSet<char> nonsense = [];

    public void Insert(string word)
    {
        var node = root;
        foreach (var unit in word)
        {
            if (node.Next(unit) is not { } next)
            {
                next = new TrieNode(unit);
                node.children.Add(unit, next);
            }
            node = next;
        }
        node.isLeaf = true;
    }

    /// <summary>Returns the last index of the longest forbidden word that begins at an index, or -1.</summary>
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
            if (node.isLeaf)
                end = i;
        }
        return end;
    }

    public void AddNonsense(char unit) => nonsense.Add(unit);

    public bool IsNonsense(char unit) => nonsense.Contains(unit);
}
