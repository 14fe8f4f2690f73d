namespace Engine;

/// <summary>The components that are updated every frame, in the order of their creation.</summary>
internal static class Frames
{
    private static readonly StepList First = new();
    private static readonly StepList Steps = new();
    private static readonly StepList LateSteps = new();

    public static void Add(Component component)
    {
        if (component is IFirstFrame && !component.HadFirstFrame)
            First.Add(component);
        if (component is IFrameStep)
            Steps.Add(component);
        if (component is ILateFrameStep)
            LateSteps.Add(component);
    }

    public static void Remove(Component component)
    {
        if (component is IFirstFrame)
            First.Remove(component);
        if (component is IFrameStep)
            Steps.Remove(component);
        if (component is ILateFrameStep)
            LateSteps.Remove(component);
    }

    public static void RunSteps()
    {
        RunFirst();
        foreach (var component in Steps.Snapshot())
            if (component.IsOn)
                Guard.Call((IFrameStep)component, static c => c.OnFrame());
    }

    public static void RunLateSteps()
    {
        RunFirst();
        foreach (var component in LateSteps.Snapshot())
            if (component.IsOn)
                Guard.Call((ILateFrameStep)component, static c => c.OnLateFrame());
    }

    public static void Clear()
    {
        First.Clear();
        Steps.Clear();
        LateSteps.Clear();
    }

    private static void RunFirst()
    {
        if (First.Count == 0)
            return;
        foreach (var component in First.Snapshot())
        {
            if (!component.IsOn || component.HadFirstFrame)
                continue;
            component.HadFirstFrame = true;
            First.Remove(component);
            Guard.Call((IFirstFrame)component, static c => c.OnFirstFrame());
        }
    }

    /// <summary>Sorted by creation. It iterates over a copy, because steps enable and disable components.</summary>
    private sealed class StepList
    {
        private readonly List<Component> _items = [];
        private Component[] _copy = [];

        public int Count => _items.Count;

        public void Add(Component component)
        {
            var index = IndexOf(component.Serial);
            if (index < 0)
                _items.Insert(~index, component);
        }

        public void Remove(Component component)
        {
            var index = IndexOf(component.Serial);
            if (index >= 0)
                _items.RemoveAt(index);
        }

        public ReadOnlySpan<Component> Snapshot()
        {
            if (_copy.Length < _items.Count)
                _copy = new Component[Math.Max(_items.Count, _copy.Length * 2)];
            _items.CopyTo(_copy);
            return _copy.AsSpan(0, _items.Count);
        }

        public void Clear()
        {
            _items.Clear();
            _copy = [];
        }

        private int IndexOf(long serial)
        {
            int low = 0, high = _items.Count - 1;
            while (low <= high)
            {
                var middle = (low + high) >> 1;
                var other = _items[middle].Serial;
                if (other == serial)
                    return middle;
                if (other < serial)
                    low = middle + 1;
                else
                    high = middle - 1;
            }
            return ~low;
        }
    }
}
