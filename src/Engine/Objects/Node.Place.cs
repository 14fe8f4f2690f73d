using System.Numerics;

namespace Engine;

/// <summary>Position, rotation and scale.</summary>
public readonly record struct Place(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static readonly Place Identity = new(Vector3.Zero, Quaternion.Identity, Vector3.One);
}

// The world is left-handed: x right, y up, z forward; positive yaw turns forward towards right.
// World transforms are computed when they are read, never a frame late.
public sealed partial class Node
{
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _angles;
    private bool _anglesKnown = true;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _world;
    private bool _worldKnown;

    /// <summary>Incremented when this node moves in the world, so that caches can compare it.</summary>
    public int MoveCount { get; private set; }

    public Vector3 LocalPosition
    {
        get
        {
            if (_placeStale)
                UpdatePlace();
            return _position;
        }
        set
        {
            if (_position == value)
                return;
            _position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            if (_rotation == value)
                return;
            _rotation = value;
            _anglesKnown = false;
            MarkMoved();
        }
    }

    /// <summary>Degrees about x, y and z, applied about z first, then x, then y. Reads back exactly as set.</summary>
    public Vector3 LocalAngles
    {
        get
        {
            if (!_anglesKnown)
                _angles = Angles.FromRotation(_rotation);
            _anglesKnown = true;
            return _angles;
        }
        set
        {
            if (_anglesKnown && _angles == value)
                return;
            _angles = value;
            _anglesKnown = true;
            _rotation = Angles.ToRotation(value);
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value)
                return;
            _scale = value;
            MarkMoved();
        }
    }

    public void SetLocalPlace(in Place place)
    {
        _position = place.Position;
        _rotation = place.Rotation;
        _scale = place.Scale;
        _anglesKnown = false;
        MarkMoved();
    }

    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            if (!_worldKnown)
                ComputeWorld();
            return ref _world;
        }
    }

    public Vector3 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion WorldRotation
    {
        get => Parent == null ? _rotation : Quaternion.Normalize(Parent.WorldRotation * _rotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.WorldRotation) * value);
    }

    public Vector3 WorldAngles
    {
        get => Angles.FromRotation(WorldRotation);
        set => WorldRotation = Angles.ToRotation(value);
    }

    public Vector3 WorldScale => Parent == null ? _scale : Parent.WorldScale * _scale;

    /// <summary>The direction that the node looks in. Setting a zero vector changes nothing.</summary>
    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, WorldRotation);
        set
        {
            if (value.LengthSquared() > 0)
                WorldRotation = Angles.Looking(value);
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    /// <summary>Converts a world point to this node's space; returns the origin if the node's scale is zero.</summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    private Place WorldPlace
    {
        get => new(WorldPosition, WorldRotation, WorldScale);
        set
        {
            WorldRotation = value.Rotation;
            WorldPosition = value.Position;
            var outer = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Ratio(value.Scale.X, outer.X), Ratio(value.Scale.Y, outer.Y), Ratio(value.Scale.Z, outer.Z));
        }
    }

    private static float Ratio(float inner, float outer) => outer == 0 ? 0 : inner / outer;

    private void ComputeWorld()
    {
        if (_placeStale)
            UpdatePlace();
        var local = Matrix4x4.CreateFromQuaternion(_rotation);
        local.M11 *= _scale.X; local.M12 *= _scale.X; local.M13 *= _scale.X;
        local.M21 *= _scale.Y; local.M22 *= _scale.Y; local.M23 *= _scale.Y;
        local.M31 *= _scale.Z; local.M32 *= _scale.Z; local.M33 *= _scale.Z;
        local.Translation = _position;
        _world = Parent == null ? local : local * Parent.WorldMatrix;
        _worldKnown = true;
    }

    // All descendants of a dirty node are dirty, so the walk may stop there.
    private void MarkMoved()
    {
        if (!_worldKnown)
            return;
        _worldKnown = false;
        MoveCount++;
        _placeStale = _placer != null;
        foreach (var child in _children)
            child.MarkMoved();
        TellFollowers();
    }
}
