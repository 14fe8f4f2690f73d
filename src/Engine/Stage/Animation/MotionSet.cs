namespace Engine.Stage;

/// <summary>
/// All motions of one kind of model, by state name. A state may have several; then the value of a parameter
/// decides, such as the weapon in hand, and then the model's speed.
/// </summary>
public sealed class MotionSet
{
    /// <summary>The fallback for all state names that a model doesn't have.</summary>
    public const string AnyState = "*";

    private readonly Dictionary<int, MotionState> _states;

    internal MotionSet(string[] parts, bool[] isUpper, bool[] isScaled, IEnumerable<MotionState> states)
    {
        Parts = parts;
        IsUpper = isUpper;
        IsScaled = isScaled;
        _states = states.ToDictionary(state => Animator.HashOf(state.Name));
        Parameters = [.. _states.Values.Select(state => state.Parameter).Where(name => name.Length > 0).Distinct()];
    }

    /// <summary>The names of the nodes that the motions move.</summary>
    public string[] Parts { get; }

    /// <summary>Which of the parts the second layer moves.</summary>
    public bool[] IsUpper { get; }

    /// <summary>Which of the parts some motion scales; the others keep the scale that code gives them.</summary>
    public bool[] IsScaled { get; }

    public IReadOnlyList<string> Parameters { get; }

    public IEnumerable<string> States => _states.Values.Select(state => state.Name);

    internal MotionState? Find(int hash) => _states.GetValueOrDefault(hash) ?? _states.GetValueOrDefault(AnyHash);

    private static readonly int AnyHash = Animator.HashOf(AnyState);
}

/// <summary>A state's motions, each with the value of the parameter that it stands for.</summary>
internal sealed record MotionState(string Name, string Parameter, (float Value, Motion Motion)[] Motions)
{
    /// <summary>The motion whose value is nearest, and of several the one with the nearest pace.</summary>
    public Motion Choose(float value, float pace)
    {
        var best = Motions[0];
        foreach (var motion in Motions)
            if (DistanceOf(motion).CompareTo(DistanceOf(best)) < 0)
                best = motion;
        return best.Motion;

        (float, float) DistanceOf((float Value, Motion Motion) motion) => (Math.Abs(motion.Value - value), Math.Abs(motion.Motion.Pace - pace));
    }
}
