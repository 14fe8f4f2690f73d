using System.Numerics;
using brav.vrk.battle.perform.utils;
using Engine;

/// <summary>Poses the character models below it for an equipment icon, by scaling away the bones that shouldn't show.</summary>
public abstract class IconModifier(params (string bone, float scale)[] pose) : Component
{
    protected const float TINY = 0.001f;

    protected override void OnCreated()
    {
        foreach (Node model in Node.Children)
            Prepare(model);
    }

    private void Prepare(Node model)
    {
        foreach ((string bone, float scale) in pose)
            model.Find(bone)?.LocalScale = new Vector3(scale);
    }
}

/// <summary>Leaves only the left arm.</summary>
public sealed class GloveIconModifier() : IconModifier((Bones.ROOT, TINY), (Bones.LEFT_SHOULDER, 1 / TINY));

/// <summary>Leaves only the legs.</summary>
public sealed class ShoesIconModifier() : IconModifier(
    (Bones.CHEST, TINY),
    (Bones.PELVIS + "/Skirt_F", TINY),
    (Bones.PELVIS + "/Skirt_L01", TINY),
    (Bones.PELVIS + "/Skirt_R01", TINY));
