using System.Numerics;
using Engine;
using game.ui.common;

namespace game.ui.uidata.talent;

/// <summary>The hero in the aura of a talent tree.</summary>
internal sealed class TalentModelView(Node root)
{
    private readonly RolePreview m_rolePreview = new(root.Need("Rolemodel/3d/model"));
    private readonly RolePreviewData m_rolePreviewData = new();
    private readonly Node m_ring = root.Need("Rolemodel/3d/ring");

    /// <summary>The auras made so far, by asset path.</summary>
    private readonly Dictionary<string, Node> m_ringDic = [];

    public void showRolePreview()
    {
        m_rolePreviewData.setData(LocalPlayer.hero);
        m_rolePreview.setData(m_rolePreviewData);
    }

    /// <summary>A tree without an aura leaves the previous one.</summary>
    public void updateBuffRing(TalentTreeInfo tree)
    {
        if (string.IsNullOrEmpty(tree.buffEffectPath))
            return;
        if (!m_ringDic.ContainsKey(tree.buffEffectPath) && createAura(tree) is { } created)
            m_ringDic[tree.buffEffectPath] = created;
        foreach (var (path, aura) in m_ringDic)
            aura.Active = path == tree.buffEffectPath;
    }

    private Node? createAura(TalentTreeInfo tree)
    {
        if (BuffReader.getInstance().getItem(tree.buffList.FirstOrDefault()) is not { } buff
            || ResourceBank.getInstance().tryLoad<Node>(tree.buffEffectPath, out _) is not { } template)
            return null;
        Node aura = template.Clone(m_ring);
        aura.SetLayerBelow(Layers.Widgets);
        aura.LocalScale = Vector3.One;
        if (buff.effectRules is [var rule, ..])
        {
            aura.LocalPosition = new Vector3(rule.xOffset, rule.yOffset, rule.zOffset);
            aura.LocalRotation = Angles.ToRotation(new Vector3(0, rule.yRot, 0));
        }

        return aura;
    }
}
