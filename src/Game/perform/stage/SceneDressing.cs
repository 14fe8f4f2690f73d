using System.Numerics;
using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.map;

/// <summary>Turns its node; the speeds are in degrees per second.</summary>
public sealed partial class SunControl : Component, IFrameStep
{
    [Stored] public float sunRotationSpeed_x;
    [Stored] public float sunRotationSpeed_y;

    public void OnFrame() => Node.LocalRotation = Quaternion.Normalize(
        Node.LocalRotation * Angles.ToRotation(new Vector3(sunRotationSpeed_x, sunRotationSpeed_y, 0) * World.Delta));
}

/// <summary>Moves its node; the speeds are in units per second.</summary>
public sealed partial class CloudsControl : Component, IFrameStep
{
    [Stored] public float cloudsMoveSpeed_x;
    [Stored] public float cloudsMoveSpeed_z;

    public void OnFrame() =>
        Node.LocalPosition += Vector3.Transform(new Vector3(cloudsMoveSpeed_x, 0, cloudsMoveSpeed_z) * World.Delta, Node.LocalRotation);
}

/// <summary>Makes the light on its node flicker, each in its own way.</summary>
public sealed partial class FireLightControl : Component, IFrameStep
{
    private const float NOISE_RANGE = 65000;

    private readonly float randomValue = Chance.Next() * NOISE_RANGE;
    private Light? fireLight;

    [Stored] public float minIntensity = 1.5f;
    [Stored] public float maxIntensity = 2.5f;

    public void OnFrame() => fireLight?.Intensity = float.Lerp(minIntensity, maxIntensity, Noise.At(randomValue, (float)World.Now));

    protected override void OnCreated() => fireLight = Node.Get<Light>();
}
