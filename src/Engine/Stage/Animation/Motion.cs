using System.Numerics;

namespace Engine.Stage;

/// <summary>Something that happens at a time of a motion, such as a step or a blow.</summary>
public readonly record struct MotionEvent(float Time, string Name);

/// <summary>
/// An animation clip, stored as evenly spaced poses; each holds the parts' offsets from the rest pose.
/// </summary>
public sealed class Motion
{
    public const int PosesPerSecond = 30;

    private readonly Place[] _poses;
    private readonly int _partCount;
    private readonly int _poseCount;

    internal Motion(float length, bool isLooping, MotionEvent[] events, Place[] poses, int partCount)
    {
        Length = length;
        IsLooping = isLooping;
        Events = events;
        _poses = poses;
        _partCount = partCount;
        _poseCount = poses.Length / Math.Max(partCount, 1);
    }

    /// <summary>In seconds.</summary>
    public float Length { get; }
    public bool IsLooping { get; }

    /// <summary>The ground speed that a gait was made for, in the model's units per second; 0 for other motions.</summary>
    public float Pace { get; init; }

    /// <summary>Sorted by time.</summary>
    public MotionEvent[] Events { get; }

    /// <summary>Writes the pose at a time, which may lie beyond the end.</summary>
    internal void Sample(float time, Span<Place> pose)
    {
        time = IsLooping ? time % Length : Math.Min(time, Length);
        var place = Math.Clamp(time / Length, 0, 1) * (_poseCount - 1);
        var index = Math.Min((int)place, Math.Max(_poseCount - 2, 0));
        var part = place - index;
        var before = _poses.AsSpan(index * _partCount, _partCount);
        var after = _poses.AsSpan(Math.Min(index + 1, _poseCount - 1) * _partCount, _partCount);
        for (var i = 0; i < pose.Length; i++)
            pose[i] = Mix(before[i], after[i], part);
    }

    internal static Place Mix(in Place from, in Place to, float part) => new(
        from.Position + (to.Position - from.Position) * part,
        Quaternion.Lerp(from.Rotation, to.Rotation, part),
        from.Scale + (to.Scale - from.Scale) * part);
}
