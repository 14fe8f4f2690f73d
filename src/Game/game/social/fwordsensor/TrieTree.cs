namespace brav.vrk.battle.fwordsensor;

/// <summary>A trie of forbidden words. "Nonsense" characters are fillers that are put between letters to evade the filter.</summary>
public sealed class TrieTree
{
    private readonly TrieNode root = new(' ');
    private readonly HashSet<char> nonsense = [];

    public void Insert(string word)
    {
        var node = root;
        foreach (var character in word)
        {
            if (node.Next(character) is not { } next)
            {
                next = new TrieNode(character);
                node.children.Add(character, next);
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

    public void AddNonsense(char character) => nonsense.Add(character);

    public bool IsNonsense(char character) => nonsense.Contains(character);
}
