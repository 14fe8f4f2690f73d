using System.Diagnostics.CodeAnalysis;

namespace game.ui.uidata.battle;

/// <summary>A fixed number of HUDs that are reassigned to the units in every frame.</summary>
public abstract class HUDPool<T>(T template, int size) where T : HUD<T>
{
    private readonly T[] m_pool = [.. Enumerable.Range(0, size).Select(_ => template.clone())];
    private int m_activeIndex;

    /// <summary>Gives the unit a HUD if it qualifies for one. Returns whether the hero can interact with it.</summary>
    public abstract bool handle(BattleUnit unit, BattleUnit hero, [NotNullWhen(true)] out IHudNotice? hudNotice);

    public void reset() => m_activeIndex = 0;

    public bool hasEmplty() => m_activeIndex < m_pool.Length;

    /// <summary>Returns the next free HUD, made visible, or null when all are in use.</summary>
    public T? getOne()
    {
        if (!hasEmplty())
            return null;
        var hud = m_pool[m_activeIndex++];
        hud.setActive(true);
        return hud;
    }

    public void hideInactive()
    {
        for (var i = m_activeIndex; i < m_pool.Length; i++)
            m_pool[i].setActive(false);
    }

    /// <summary>Returns a HUD placed over the unit, or null when the pool is exhausted or the unit is off screen.</summary>
    protected T? placeOver(BattleUnit unit)
    {
        if (!hasEmplty() || !HUDCommonUtils.getHUDPosition(template.getBattleUI(), unit, out var position))
            return null;
        var hud = getOne()!;
        hud.setPosition(position);
        return hud;
    }
}
