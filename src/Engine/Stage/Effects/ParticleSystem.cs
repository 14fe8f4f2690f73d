using System.Numerics;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>Where particles start, relative to the node, and in which direction.</summary>
public enum EmitterShape
{
    /// <summary>From the centre, forward, within the spread angle.</summary>
    Cone,
    /// <summary>From within a ball, outward.</summary>
    Ball,
    /// <summary>From a horizontal ring, outward.</summary>
    Ring,
    /// <summary>From a horizontal disc, upward.</summary>
    Disc,
}

public enum ParticleFacing { Camera, Ground, Movement }

/// <summary>
/// Emits particles, and moves and fades them. It starts by itself when its node becomes active, and runs without a
/// window too, since screens and effects wait for its end.
/// </summary>
[Stored("particles")]
public sealed partial class ParticleSystem : Renderer, ILateFrameStep
{
    private struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;
        public float Age, Life, Size, Angle, Spin;
    }

    private Particle[] _particles = [];
    private int _count;
    private float _time;
    private float _owed;
    private bool _hadBurst;

    /// <summary>Seconds until the first particle, and how long the emission lasts.</summary>
    [Stored] public float Delay { get; set; }
    [Stored] public float Duration { get; set; } = 1;
    [Stored] public bool Loop { get; set; }
    [Stored] public bool StartsByItself { get; set; } = true;

    /// <summary>Particles per second, and the burst at the start of each cycle.</summary>
    [Stored] public float Rate { get; set; }
    [Stored] public int Burst { get; set; }
    [Stored] public int Limit { get; set; } = 200;

    [Stored] public Range Lifetime { get; set; } = 1;
    [Stored] public Range Speed { get; set; } = 1;
    [Stored] public Range Size { get; set; } = 0.2f;
    [Stored] public Range Angle { get; set; }
    [Stored] public Range Spin { get; set; }

    [Stored] public EmitterShape Shape { get; set; }
    [Stored] public float Radius { get; set; }

    /// <summary>The spread angle in degrees.</summary>
    [Stored] public float Spread { get; set; } = 20;

    /// <summary>An acceleration in world space, and the fraction of its speed that a particle loses per second.</summary>
    [Stored] public Vector3 Force { get; set; }
    [Stored] public float Drag { get; set; }

    /// <summary>Particles are simulated in world space.</summary>
    [Stored] public bool StaysInWorld { get; set; } = true;

    [Stored] public Curve SizeOverLife { get; set; } = new(new Curve.Key(0, 1, 0, 0));
    [Stored] public Gradient Color { get; set; } = Gradient.White;
    [Stored] public Texture? Texture { get; set; }

    /// <summary>Each particle is this mesh, in the system's material, instead of a billboard.</summary>
    [Stored] public Mesh? Mesh { get; set; }
    [Stored] public bool Additive { get; set; } = true;
    [Stored] public ParticleFacing Facing { get; set; }

    /// <summary>How much longer a particle that faces its movement is than wide.</summary>
    [Stored] public float Stretch { get; set; } = 3;

    public int Count => _count;
    public bool IsEmitting { get; private set; }

    /// <summary>The emission has ended and the last particle is gone.</summary>
    public bool IsStopped => !IsEmitting && _count == 0;

    public float MaxLifetime => Lifetime.Max;

    /// <summary>How many particles live at once when the emission is steady; reserving that many spares the array from growing.</summary>
    private int MostAlive => (int)(Rate * (Loop ? MaxLifetime : Math.Min(MaxLifetime, Duration))) + Burst + 1;

    /// <summary>Starts from the beginning, unless it is running; so do the systems below.</summary>
    public void Play(bool withBelow = true)
    {
        if (!IsEmitting)
        {
            IsEmitting = true;
            _time = 0;
            // Equal systems that start together, such as the tiles of a pool, would otherwise emit in step for ever.
            _owed = Loop && Burst == 0 ? Chance.Next() : 0;
            _hadBurst = false;
        }
        if (withBelow)
            ForEachBelow(static system => system.Play(withBelow: false));
    }

    /// <summary>Stops emitting; existing particles live on.</summary>
    public void Stop(bool withBelow = true)
    {
        IsEmitting = false;
        if (withBelow)
            ForEachBelow(static system => system.Stop(withBelow: false));
    }

    /// <summary>Removes all particles, but doesn't stop the emission.</summary>
    public void Clear(bool withBelow = true)
    {
        _count = 0;
        if (withBelow)
            ForEachBelow(static system => system.Clear(withBelow: false));
    }

    public void OnLateFrame()
    {
        MoveParticles(World.Delta);
        if (IsEmitting)
            Emit(World.Delta);
    }

    public override void Draw(DrawList picture)
    {
        if (_count == 0)
            return;
        if (Mesh != null)
        {
            DrawBodies(picture, Mesh);
            return;
        }
        var corners = picture.AddQuads(Texture ?? Texture.White, _count, Additive ? QuadStyle.Additive : QuadStyle.Normal);
        var toWorld = StaysInWorld ? Matrix4x4.Identity : Node.WorldMatrix;
        var scale = StaysInWorld ? 1 : Node.WorldScale.X;
        var view = picture.View.Rotation;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            var age = particle.Age / particle.Life;
            var size = particle.Size * scale * SizeOverLife.At(age) / 2;
            FindAxes(particle, view, out var right, out var up);
            WriteQuad(corners.Slice(i * 4, 4), Vector3.Transform(particle.Position, toWorld), right * size, up * size, Color.At(age));
        }
    }

    private void DrawBodies(DrawList picture, Mesh mesh)
    {
        var toWorld = StaysInWorld ? Matrix4x4.Identity : Node.WorldMatrix;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            var size = particle.Size * SizeOverLife.At(particle.Age / particle.Life);
            var place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(particle.Angle) * Matrix4x4.CreateTranslation(particle.Position);
            picture.AddMesh(mesh, CurrentMaterial, place * toWorld, CastsShadow);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (StartsByItself)
            Play(withBelow: false);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsEmitting = false;
        _count = 0;
    }

    private void MoveParticles(float delta)
    {
        var kept = Math.Max(0, 1 - Drag * delta);
        for (var i = _count - 1; i >= 0; i--)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
            {
                particle = _particles[--_count];
                continue;
            }
            particle.Velocity = (particle.Velocity + Force * delta) * kept;
            particle.Position += particle.Velocity * delta;
            particle.Angle += particle.Spin * delta;
        }
    }

    private void Emit(float delta)
    {
        _time += delta;
        if (_time < Delay)
            return;
        if (!_hadBurst)
            Add(Burst);
        _hadBurst = true;
        _owed += Rate * Math.Min(delta, _time - Delay);
        Add((int)_owed);
        _owed -= (int)_owed;
        if (_time - Delay < Duration)
            return;
        IsEmitting = Loop;
        _time = Delay;
        _hadBurst = false;
    }

    private void Add(int count)
    {
        count = Math.Min(count, Limit - _count);
        if (count <= 0)
            return;
        if (_count + count > _particles.Length)
            Array.Resize(ref _particles, Math.Min(Limit, Math.Max(MostAlive, 2 * (_count + count))));
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref _particles[_count++];
            PickStart(out particle.Position, out var direction);
            particle.Velocity = direction * Speed.Pick();
            particle.Age = 0;
            particle.Life = Math.Max(Lifetime.Pick(), 0.001f);
            particle.Size = Size.Pick();
            particle.Angle = float.DegreesToRadians(Angle.Pick());
            particle.Spin = float.DegreesToRadians(Spin.Pick());
            if (!StaysInWorld)
                continue;
            particle.Size *= Node.WorldScale.X;
            particle.Position = Node.ToWorld(particle.Position);
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, Node.WorldMatrix);
        }
    }

    private void PickStart(out Vector3 position, out Vector3 direction)
    {
        var (sin, cos) = MathF.SinCos(Chance.Next() * MathF.Tau);
        switch (Shape)
        {
            case EmitterShape.Ball:
                var height = Chance.Next() * 2 - 1;
                var width = MathF.Sqrt(1 - height * height);
                direction = new Vector3(cos * width, height, sin * width);
                position = direction * Radius * MathF.Cbrt(Chance.Next());
                break;
            case EmitterShape.Ring:
                direction = new Vector3(cos, 0, sin);
                position = direction * Radius;
                break;
            case EmitterShape.Disc:
                direction = Vector3.UnitY;
                position = new Vector3(cos, 0, sin) * Radius * MathF.Sqrt(Chance.Next());
                break;
            default:
                var aside = MathF.Tan(float.DegreesToRadians(Math.Min(Spread, 89)) * Chance.Next());
                direction = Vector3.Normalize(new Vector3(cos * aside, sin * aside, 1));
                position = new Vector3(cos, sin, 0) * Radius * Chance.Next();
                break;
        }
    }

    private void FindAxes(in Particle particle, Quaternion view, out Vector3 right, out Vector3 up)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, view);
        if (Facing == ParticleFacing.Movement && particle.Velocity.LengthSquared() > 1e-6f)
        {
            var along = Vector3.Normalize(particle.Velocity);
            right = Vector3.Cross(along, forward);
            right = right.LengthSquared() < 1e-6f ? Vector3.UnitX : Vector3.Normalize(right);
            up = along * Stretch;
            return;
        }
        var isLevel = Facing == ParticleFacing.Ground;
        var across = isLevel ? Vector3.UnitX : Vector3.Transform(Vector3.UnitX, view);
        var upward = isLevel ? Vector3.UnitZ : Vector3.Transform(Vector3.UnitY, view);
        var (sin, cos) = MathF.SinCos(particle.Angle);
        right = across * cos + upward * sin;
        up = upward * cos - across * sin;
    }

    private static void WriteQuad(Span<QuadVertex> corners, Vector3 center, Vector3 right, Vector3 up, Rgba color)
    {
        (corners[0].Position, corners[0].Uv) = (center - right - up, new Vector2(0, 1));
        (corners[1].Position, corners[1].Uv) = (center - right + up, new Vector2(0, 0));
        (corners[2].Position, corners[2].Uv) = (center + right + up, new Vector2(1, 0));
        (corners[3].Position, corners[3].Uv) = (center + right - up, new Vector2(1, 1));
        foreach (ref var corner in corners)
            corner.Color = color;
    }

    private void ForEachBelow(Action<ParticleSystem> action)
    {
        for (var i = 0; i < Node.ChildCount; i++)
            Visit(Node.Children[i], action);

        static void Visit(Node node, Action<ParticleSystem> action)
        {
            if (node.Get<ParticleSystem>() is { } system)
                action(system);
            for (var i = 0; i < node.ChildCount; i++)
                Visit(node.Children[i], action);
        }
    }
}
