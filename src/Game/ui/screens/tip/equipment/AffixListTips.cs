using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The affixes that a group can give.</summary>
public sealed class AffixListTips(Node go) : BaseTips<AffixGroupInfo>(go)
{
    private readonly Label m_name = go.Need<Label>("Anchor/Info/name");

    protected override void setData(AffixGroupInfo group)
    {
        // A group lists an affix once for each level that it can start with.
        foreach (var entry in group.items)
            if (entry.level == 0 && ItemUIUtils.getAffixName(entry.affixID) is { } name)
                m_builder.addLine(name);
        buildText(m_name);
    }
}
