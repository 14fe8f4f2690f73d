using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Stage;

/// <summary>The state that a layer of an animator is in.</summary>
/// <param name="Time">The normalised time, which keeps counting past the motion's end.</param>
/// <param name="Length">In seconds.</param>
public readonly record struct AnimatorState(string Name, float Time, float Length)
{
    public bool Is(string name) => Name == name;
}

/// <summary>Gets the events of an animator on the same node.</summary>
public interface IMotionListener
{
    void OnMotionEvent(string name);
}

/// <summary>
/// Animates the nodes below it with the motions of its states. Layer 0 moves the whole model, layer 1 only its upper body, on top of
/// layer 0. It runs by itself while it is enabled; a disabled one is advanced manually. States and parameters that it doesn't
/// have are ignored.
/// </summary>
public sealed partial class Animator : Component, IFirstFrame
{
    public const int LayerCount = 2;

    private static readonly List<Animator> Running = [];

    private readonly Dictionary<int, float> _parameters = [];
    private MotionSet? _motions;
    private AnimatorLayer[] _layers = [];
    private Node?[] _nodes = [];
    private Place[] _rest = [];
    private Place[] _pose = [];

    static Animator() => World.AddSystem(FrameStage.Animate, AdvanceRunning);

    [Stored(Main = true)]
    public MotionSet? Motions
    {
        get => _motions;
        set
        {
            _motions = value;
            _nodes = [];
            var count = value?.Parts.Length ?? 0;
            _pose = new Place[count];
            _layers = [new AnimatorLayer(count), new AnimatorLayer(count)];
        }
    }

    /// <summary>The initial state.</summary>
    [Stored] public string Start { get; set; } = "Idle";

    [Stored] public float Speed { get; set; } = 1;

    /// <summary>
    /// The speed at which the model moves, in its own units per second. It selects the nearest of a state's gaits and sets
    /// its playback rate, so that planted feet don't slide. At 0, the slowest gait plays at its own pace.
    /// </summary>
    [Stored]
    public float Pace
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ChooseAgain();
        }
    }

    /// <summary>Returns the hash of a state's or parameter's name.</summary>
    public static int HashOf(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public bool HasParameter(int hash) => _motions?.Parameters.Any(name => HashOf(name) == hash) ?? false;

    public void SetFloat(int hash, float value)
    {
        ref var present = ref CollectionsMarshal.GetValueRefOrAddDefault(_parameters, hash, out _);
        if (present == value)
            return;
        present = value;
        ChooseAgain();
    }

    public bool HasState(int layer, int hash) => (uint)layer < LayerCount && _motions?.Find(hash) != null;

    public void Play(string state, int layer = 0, float offset = 0)
    {
        if (FindState(layer, state) is { } found)
            _layers[layer].Play(found, ParameterOf(found), Pace, offset);
    }

    /// <summary>Cross-fades to a state, starting at an offset. Both times are in seconds.</summary>
    public void CrossFade(string state, float seconds, int layer = 0, float offset = 0)
    {
        if (FindState(layer, state) is { } found)
            _layers[layer].FadeTo(found, ParameterOf(found), Pace, seconds, offset);
    }

    /// <summary>Returns the state that a layer plays or fades to; it has no name if the layer is idle.</summary>
    public AnimatorState GetState(int layer) =>
        (uint)layer < (uint)_layers.Length && _layers[layer] is { State: { } state, Motion: { } motion } playing
            ? new AnimatorState(state.Name, playing.Time / motion.Length, motion.Length)
            : new AnimatorState("", 0, 0);

    /// <summary>Whether a layer is fading, the fade's duration in seconds, and its progress.</summary>
    public (bool IsFading, float Length, float Progress) GetFade(int layer) =>
        (uint)layer < (uint)_layers.Length && _layers[layer].IsFading ? (true, _layers[layer].FadeLength, _layers[layer].FadeProgress) : default;

    /// <summary>
    /// Advances the time and applies the new pose; 0 applies a change at once. Every event on the way is
    /// raised once, however many rounds a looping motion has made.
    /// </summary>
    public void Advance(float seconds)
    {
        if (_motions == null || !Node.IsAlive())
            return;
        if (_layers[0].State == null)
            Play(Start);
        if (_layers[0].State == null)
            return;
        foreach (var layer in _layers)
        {
            var (motion, from) = (layer.Motion, layer.Time);
            if (motion == null)
                continue;
            layer.Advance(seconds, Pace);
            // A whole-body motion is played by both layers.
            if (motion.Events.Length > 0 && (layer == _layers[0] || motion != _layers[0].Motion))
                TellEvents(motion, from, layer.Time);
        }
        ApplyPose();
    }

    /// <summary>
    /// Returns the position of an animated part that isn't a node, for values that a motion passes to code; zero if there is none.
    /// </summary>
    public Vector3 ReadShift(string part)
    {
        var index = Array.IndexOf(_motions?.Parts ?? [], part);
        return index < 0 ? Vector3.Zero : _pose[index].Position;
    }

    public void OnFirstFrame() => Advance(0);

    protected override void OnEnabled() => Running.Add(this);
    protected override void OnDisabled() => Running.Remove(this);

    protected override void OnCopied(Component source) => _rest = ((Animator)source)._rest;

    private static void AdvanceRunning()
    {
        // Events may disable animators.
        for (var i = Running.Count - 1; i >= 0; i--)
            if (i < Running.Count)
                Guard.Call(Running[i], static animator => animator.Advance(World.Delta * animator.Speed));
    }

    /// <summary>Returns the state under the requested name, even if a fallback stands in for it.</summary>
    private MotionState? FindState(int layer, string name)
    {
        var state = (uint)layer < LayerCount ? _motions?.Find(HashOf(name)) : null;
        return state == null || state.Name == name ? state : state with { Name = name };
    }

    private void ChooseAgain()
    {
        foreach (var layer in _layers)
            layer.ChooseAgain(ParameterOf(layer.State), Pace);
    }

    private float ParameterOf(MotionState? state) =>
        state is { Parameter.Length: > 0 } ? _parameters.GetValueOrDefault(HashOf(state.Parameter)) : 0;

    private void ApplyPose()
    {
        if (_nodes.Length != _pose.Length || !AreAlive(_nodes))
            FindNodes();
        _layers[0].Sample(_pose);
        if (_layers[1].Motion != null)
        {
            Span<Place> upper = stackalloc Place[_pose.Length];
            _layers[1].Sample(upper);
            for (var i = 0; i < upper.Length; i++)
                if (_motions!.IsUpper[i])
                    _pose[i] = upper[i];
        }
        for (var i = 0; i < _nodes.Length; i++)
        {
            if (_nodes[i] is not { } node)
                continue;
            ref readonly var rest = ref _rest[i];
            ref readonly var moved = ref _pose[i];
            var scale = _motions!.IsScaled[i] ? rest.Scale * moved.Scale : node.LocalScale;
            node.SetLocalPlace(new Place(rest.Position + moved.Position, rest.Rotation * moved.Rotation, scale));
        }
    }

    private static bool AreAlive(Node?[] nodes)
    {
        foreach (var node in nodes)
            if (node is { Alive: false })
                return false;
        return true;
    }

    private void FindNodes()
    {
        _nodes = Array.ConvertAll(_motions!.Parts, Node.FindBelow);
        // The clone of an animated model has the same rest pose as the original.
        if (_rest.Length != _nodes.Length)
            _rest = Array.ConvertAll(_nodes, static node => node == null ? Place.Identity : new Place(node.LocalPosition, node.LocalRotation, node.LocalScale));
    }

    private void TellEvents(Motion motion, float from, float to)
    {
        if (!motion.IsLooping)
        {
            TellEvents(motion, round: 0, from, to);
            return;
        }
        from = Math.Max(from, to - motion.Length);
        var round = MathF.Floor(from / motion.Length);
        TellEvents(motion, round, from, to);
        TellEvents(motion, round + 1, from, to);
    }

    private void TellEvents(Motion motion, float round, float from, float to)
    {
        foreach (var moment in motion.Events)
        {
            var time = round * motion.Length + moment.Time;
            if (time >= from && time < to)
                Tell(moment.Name);
        }
    }

    private void Tell(string name)
    {
        foreach (var component in Node.Components)
            if (component is IMotionListener listener)
                listener.OnMotionEvent(name);
    }
}
