using System.Numerics;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.utils;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace game.ui.common;

/// <summary>Dresses a skeleton inside a screen as a character, and turns it.</summary>
public sealed class RolePreview
{
    private readonly Node m_rootBone;
    private readonly Animator? m_animator;
    private readonly FittedPart[] m_parts = [new(), new(), new(), new(), new()];
    private readonly Color[] colorParts = [Color.White, Color.White, Color.White];
    private readonly Node? m_Dorsum_Point;

    public RolePreview(Node root)
    {
        m_rootBone = root;
        m_animator = root.Get<Animator>();
        m_Dorsum_Point = Bones.dummyPoint(root, Bones.CHEST, "Dorsum");
        showBareFigure();
    }

    public enum CombinePart
    {
        Head,
        Body,
        Dorsum,
        Weapon_M,
        Weapon_A,
        Count,
    }

    public enum ColorPart
    {
        Eye,
        Hair,
        Skin,
        Count,
    }

    /// <summary>Shows exactly what the data describes, turned back to the front.</summary>
    public void setData(RolePreviewData data)
    {
        clearWeapon();
        m_rootBone.LocalRotation = Quaternion.Identity;
        setColor(ColorPart.Hair, data.hairColor?.toEngineColor() ?? Color.White);
        setColor(ColorPart.Eye, data.eyeColor?.toEngineColor() ?? Color.White);
        setColor(ColorPart.Skin, data.skinColor?.toEngineColor() ?? Color.White);
        changePart(CombinePart.Head, data.headAssetPath, updateColor: true);
        changePart(CombinePart.Body, data.clothAssetPath, updateColor: true);
        attchDorsum(data.dorsumAssetPath, data.showCloak);
        attachWeapon(data.mainWeaponAssetPath, data.assistWeaponAssetPath, data.blendParam);
    }

    /// <summary>Replaces one part; an empty or unknown path just removes it.</summary>
    public void changePart(CombinePart part, string? path, bool updateColor)
    {
        detach(part);
        if (string.IsNullOrEmpty(path) || ResourceBank.getInstance().tryLoad<Node>(path, out _) is not { } template)
            return;
        FittedPart fitted = m_parts[(int)part];
        fitted.fit(template.Clone(), m_rootBone, getCombinePartBone(part) ?? m_rootBone);
        foreach (Node piece in fitted.gameObjects)
            piece.SetLayerBelow(Layers.Widgets);
        if (updateColor)
            applyColors(fitted);
    }

    public void setColor(ColorPart part, Color color)
    {
        colorParts[(int)part] = color;
        applyColors(m_parts[(int)CombinePart.Head]);
        applyColors(m_parts[(int)CombinePart.Body]);
    }

    /// <summary>Goes back to the bare figure without weapons, turned to the front.</summary>
    public void clear()
    {
        clearWeapon();
        showBareFigure();
        m_rootBone.LocalRotation = Quaternion.Identity;
    }

    /// <param name="offset">In degrees; screens pass a fifth of the horizontal drag.</param>
    public void setupRotate(float offset) => m_rootBone.LocalRotation *= Angles.ToRotation(new Vector3(0, -offset, 0));

    public void attchDorsum(string? path, bool showCloak)
    {
        changePart(CombinePart.Dorsum, path, updateColor: false);
        Bones.showCloak(m_rootBone, showCloak);
    }

    /// <summary>An empty path leaves that hand as it is.</summary>
    public void attachWeapon(string? mainPath, string? assistPath, float blend)
    {
        if (!string.IsNullOrEmpty(mainPath))
            changePart(CombinePart.Weapon_M, mainPath, updateColor: false);
        if (!string.IsNullOrEmpty(assistPath))
            changePart(CombinePart.Weapon_A, assistPath, updateColor: false);
        m_animator?.SetFloat(Perform_AnimationControl.BLEND_ID, blend);
    }

    public void clearWeapon()
    {
        detach(CombinePart.Weapon_M);
        detach(CombinePart.Weapon_A);
    }

    public void detach(CombinePart part) => m_parts[(int)part].destroy();

    public void setActive(bool active) => m_rootBone.Active = active;

    public Node? getBoneByName(string name) => m_rootBone.FindBelow(name);

    public Node? getCombinePartBone(CombinePart part) => part switch
    {
        CombinePart.Dorsum => m_Dorsum_Point,
        CombinePart.Weapon_M => m_rootBone.Find(Bones.RIGHT_WEAPON),
        CombinePart.Weapon_A => m_rootBone.Find(Bones.LEFT_WEAPON),
        _ => m_rootBone,
    };

    private void showBareFigure()
    {
        changePart(CombinePart.Head, FittedPart.DEFAULT_HEAD, updateColor: true);
        changePart(CombinePart.Body, FittedPart.DEFAULT_BODY, updateColor: true);
    }

    private void applyColors(FittedPart part)
    {
        part.setColor(VRK_SHADER_UNIFORM.EyeColor, colorParts[(int)ColorPart.Eye]);
        part.setColor(VRK_SHADER_UNIFORM.HairColor, colorParts[(int)ColorPart.Hair]);
        part.setColor(VRK_SHADER_UNIFORM.SkinColor, colorParts[(int)ColorPart.Skin]);
    }
}
