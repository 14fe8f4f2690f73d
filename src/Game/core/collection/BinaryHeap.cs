namespace brav.core.collection;

public interface HeapNode<in T>
{
    /// <summary>Negative when this node leaves the heap before the other.</summary>
    int CompareHeapKey(T other);
}

/// <summary>
/// The open list of the path finders. The order in which nodes of equal key leave decides which of several equally
/// good paths is found, so every comparison here must be the same on all clients.
/// </summary>
public sealed class BinaryHeap<T>(int size) where T : class, HeapNode<T>
{
    private const int SIZE_LIMIT = 1 << 18;
    private const int growthFactor = 2;
    private const string TOO_LARGE =
        "Binary Heap Size really large (2^18). A heap size this large is probably the cause of pathfinding running in an infinite loop. " +
        "\nRemove this check (in BinaryHeap) if you are sure that it is not caused by a bug";

    /// <summary>Slot 0 stays unused; the children of slot i are 2i and 2i + 1.</summary>
    private T[] binaryHeap = new T[size];

    /// <summary>The first free slot.</summary>
    private int numberOfItems = 1;

    public int Count => numberOfItems - 1;

    public int MaxItemNum { get; } = size;

    public T FirstNode => binaryHeap[1];

    public T GetNode(int slot) => binaryHeap[slot];

    /// <summary>Constant time: the slots keep their references.</summary>
    public void Clear() => numberOfItems = 1;

    public void Add(T node)
    {
        if (node is null)
            throw new ArgumentNullException(nameof(node), "Sending null node to BinaryHeap");

        if (numberOfItems == binaryHeap.Length)
            grow();

        binaryHeap[numberOfItems] = node;
        rise(numberOfItems);
        numberOfItems++;
    }

    /// <summary>Removes the top of a heap that isn't empty.</summary>
    public T Remove()
    {
        Span<T> heap = binaryHeap; // a span checks the element type once, an array on every store
        int last = --numberOfItems;
        T top = heap[1];
        T sinking = heap[last];

        // The slot just vacated still takes part, holding the node that sinks.
        int slot = 1;
        while (true)
        {
            int left = 2 * slot;
            int right = left + 1;
            int next = slot;
            if (left <= last && sinking.CompareHeapKey(heap[left]) >= 0)
                next = left;
            if (right <= last && (next == slot ? sinking : heap[left]).CompareHeapKey(heap[right]) >= 0)
                next = right;
            if (next == slot)
                break;

            heap[slot] = heap[next];
            slot = next;
        }

        heap[slot] = sinking;
        return top;
    }

    /// <summary>Restores the order after keys of nodes in the heap have changed.</summary>
    public void Rebuild()
    {
        for (int slot = 2; slot < numberOfItems; slot++)
            rise(slot);
    }

    /// <summary>Never above a parent of equal key.</summary>
    private void rise(int slot)
    {
        Span<T> heap = binaryHeap;
        T node = heap[slot];
        while (slot > 1 && node.CompareHeapKey(heap[slot / 2]) < 0)
        {
            heap[slot] = heap[slot / 2];
            slot /= 2;
        }

        heap[slot] = node;
    }

    private void grow()
    {
        int newSize = Math.Max(binaryHeap.Length + 4, binaryHeap.Length * growthFactor);
        if (newSize > SIZE_LIMIT)
            throw new InvalidOperationException(TOO_LARGE);

        Array.Resize(ref binaryHeap, newSize);
    }
}
