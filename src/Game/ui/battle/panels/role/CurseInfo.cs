using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>
/// The mark of a cursed hero. A tap opens the list of the curses; another tap, or one beside the list, closes it. The battle
/// runs on meanwhile, so the list leaves the hero's controls free.
/// </summary>
public sealed class CurseInfo
{
    private readonly Node m_go;
    private readonly Node m_cursePanel_go;
    private readonly Node m_outside;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly Label[] m_descUIList;
    private List<LangText> m_descList = [];

    public CurseInfo(Node go)
    {
        m_go = go;
        m_cursePanel_go = go.Need("CursePanel");
        m_descUIList = [.. go.Need("CursePanel/bg/abilitys/ScrollView/Grid").Children.Select(row => row.Need<Label>())];
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("CursePanel/bg/abilitys");
        m_wrapScrollList.onWrapItemInitialize = (row, curse) => m_descUIList[row].SetText(m_descList[curse].getText());
        go.OnClick("", onClick);
        m_outside = go.OnClick("Outside", hideCursePanel);
        go.OnClick("CursePanel/Escape", hideCursePanel);
    }

    public static bool isCursed(BattleUnit unit)
    {
        foreach (var buff in unit.buff.buffs)
            if (findCurse(unit, buff) != null)
                return true;
        return false;
    }

    public void setActive(bool active)
    {
        m_go.Active = active;
        if (!active)
            hideCursePanel();
    }

    public void showCursePanel()
    {
        m_cursePanel_go.Active = m_outside.Active = true;
        if (LocalPlayer.hero is not { } hero)
            return;
        // A curse can come from two buffs, but works only once.
        m_descList = [.. hero.buff.buffs.Select(buff => findCurse(hero, buff)?.desc).OfType<LangText>().DistinctBy(static curse => curse.getText())];
        m_wrapScrollList.resetSize(m_descList.Count);
    }

    private void onClick()
    {
        if (m_cursePanel_go.Active)
            hideCursePanel();
        else
            showCursePanel();
    }

    private void hideCursePanel() => m_cursePanel_go.Active = m_outside.Active = false;

    /// <summary>Returns null for a buff that isn't a curse.</summary>
    private static CurseBuffInfo? findCurse(BattleUnit unit, Handle buff) =>
        unit.getBattle().skillPool.findActiveObject(buff) is { } skill
            ? CurseBuffReader.getInstance().getItem(skill.getBuffID())
            : null;
}
