using System.Numerics;
using Engine;

namespace brav.vrk.battle.perform.utils;

/// <summary>Paths of the bones and sockets that every humanoid skeleton has, from its root.</summary>
public static class Bones
{
    public const string ROOT = "Bip001";
    public const string PELVIS = ROOT + "/Bip001 Pelvis";
    public const string CHEST = PELVIS + "/Bip001 Spine/Bip001 Spine1";
    public const string CLOAK = CHEST + "/Pifeng_01";
    public const string LEFT_SHOULDER = CHEST + "/Bip001 Neck/Bip001 L Clavicle";
    public const string RIGHT_SHOULDER = CHEST + "/Bip001 Neck/Bip001 R Clavicle";
    public const string LEFT_WEAPON = LEFT_SHOULDER + "/Bip001 L UpperArm/Bip001 L Forearm/Bip001 L Hand/L_Hand_Weapon_Point";
    public const string RIGHT_WEAPON = RIGHT_SHOULDER + "/Bip001 R UpperArm/Bip001 R Forearm/Bip001 R Hand/R_Hand_Weapon_Point";

    /// <summary>Adds an empty socket below a bone. Returns null if the skeleton lacks the bone.</summary>
    public static Node? dummyPoint(Node skeleton, string bonePath, string name) =>
        GameObjectUtils.getChild(skeleton, bonePath) is { } bone ? new Node(name, bone) : null;

    public static void showCloak(Node skeleton, bool show) =>
        GameObjectUtils.getChild(skeleton, CLOAK)?.LocalScale = show ? Vector3.One : Vector3.Zero;
}
