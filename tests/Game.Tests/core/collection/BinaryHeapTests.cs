/*
 * Checks the removal order of BinaryHeap, its recovery after keys change, and its limits. fill
 * builds a heap from a list of keys and names the nodes A, B, C in order of adding; order empties
 * it and returns the names.
 */
using brav.core.collection;

namespace Game.Tests.core.collection;

public class BinaryHeapTests
{
    private sealed class Node(string name, int key) : HeapNode<Node>
    {
        public string Name => name;

        /// <summary>
        /// Can be set so that a test can change keys behind the heap's back.
        /// </summary>
        public int Key { get; set; } = key;

        public int CompareHeapKey(Node other) => Key.CompareTo(other.Key);
    }

    /// <summary>
    /// Lower keys leave first, but equal ones do not leave in order of adding: with three equal
    /// keys, C comes before B. The rows pin this order so that a change in how nodes are moved
    /// shows up.
    /// </summary>
    [Theory]
    [InlineData("1 1 1", "A C B")]
    [InlineData("1 1 1 1", "A C D B")]
    [InlineData("3 1 2 1", "B D C A")]
    public void Equal_keys_are_removed_in_a_fixed_order(string keys, string expected) => Assert.Equal(expected, order(fill(keys)));

    [Fact]
    public void Nodes_are_removed_in_key_order_after_a_rebuild()
    {
        var random = new Random(1);
        BinaryHeap<Node> heap = fill(string.Join(' ', Enumerable.Range(0, 500).Select(_ => random.Next(100))));
        // Slots count from 1 to Count. New keys written in place break the heap order, and Rebuild
        // has to restore it before anything is removed.
        for (int slot = 1; slot <= heap.Count; slot++)
            heap.GetNode(slot).Key = random.Next(100);
        heap.Rebuild();

        int previous = 0;
        while (heap.Count > 0)
        {
            int key = heap.Remove().Key;
            Assert.True(key >= previous);
            previous = key;
        }
    }

    [Fact]
    public void Null_nodes_and_unbounded_growth_are_rejected()
    {
        var heap = new BinaryHeap<Node>(1000);
        Assert.StartsWith("Sending null node to BinaryHeap", Assert.Throws<ArgumentNullException>(() => heap.Add(null!)).Message);

        var node = new Node("A", 0);
        // The same node can be added repeatedly, which saves creating 255,999 of them. The refused
        // Add must leave the count as it was.
        while (heap.Count < 255_999)
            heap.Add(node);
        Assert.StartsWith("Binary Heap Size really large (2^18).", Assert.ThrowsAny<Exception>(() => heap.Add(node)).Message);
        Assert.Equal(255_999, heap.Count);
    }

    private static BinaryHeap<Node> fill(string keys)
    {
        // Starts with room for one, so larger fills also exercise growth.
        var heap = new BinaryHeap<Node>(1);
        foreach (string key in keys.Split(' '))
            heap.Add(new Node(((char)('A' + heap.Count)).ToString(), int.Parse(key)));
        return heap;
    }

    private static string order(BinaryHeap<Node> heap)
    {
        var names = new List<string>();
        while (heap.Count > 0)
            names.Add(heap.Remove().Name);
        return string.Join(' ', names);
    }
}
