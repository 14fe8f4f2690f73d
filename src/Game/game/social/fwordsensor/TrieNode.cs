namespace brav.vrk.battle.fwordsensor;

public sealed class TrieNode(char ch)
{
    public readonly char ch = ch;
    public readonly Dictionary<char, TrieNode> children = [];

    /// <summary>A forbidden word ends here.</summary>
    public bool isLeaf;

    public TrieNode? Next(char character) => children.GetValueOrDefault(character);
}
