using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A pattern of the gem compass as the tips show it.</summary>
/// <param name="isOrdered">The order of the gems matters.</param>
internal sealed record CompassAbility(string? name, string desc, bool isOrdered)
{
    /// <summary>Returns null for an unknown id. With a unit, the description includes the value at its level.</summary>
    public static CompassAbility? find(uint id, BattleUnit? unit)
    {
        if (TaoismCompassOuterReader.getInstance().getInfo(id) is { } outer)
            return new(outer.name, outer.getDesc(unit), isOrdered: true);
        return TaoismCompassInnerReader.getInstance().getInfo(id) is { } inner
            ? new(inner.name, inner.getDesc(unit), isOrdered: false)
            : null;
    }
}

/// <summary>Shows the gems of a pattern. Each hexadecimal digit of the pattern's id is one gem.</summary>
internal sealed class GemRow(Node go)
{
    private const int GEM_CNT = 4;
    private const int BITS_PER_GEM = 4;
    private const uint GEM_MASK = 0xF;

    private readonly Sprite[] m_gems = go.numbered("gem", GEM_CNT, static gem => gem.Need<Sprite>());

    /// <summary>Returns how many gems the pattern has.</summary>
    public int setGems(uint id)
    {
        for (var i = 0; i < GEM_CNT; i++)
        {
            var gem = GemInfoReader.getInstance().getItem((id >> (BITS_PER_GEM * i)) & GEM_MASK);
            m_gems[i].Node.Active = gem != null;
            if (gem != null)
                ItemUIUtils.setIcon(m_gems[i], gem.icon, UIATLAS_TYPE.UIAT_OTHER);
        }
        return m_gems.Count(static gem => gem.Node.Active);
    }
}
