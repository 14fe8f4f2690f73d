using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>The mark of a cursed hero. A tap opens the list of the curses; a tap beside the list closes it.</summary>
public sealed class CurseInfo
{
    private readonly Node m_go;
    private readonly Node m_cursePanel_go;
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
        Listener.Of(go).Clicked = _ => showCursePanel();
        go.OnClick("CursePanel/Outside", () => m_cursePanel_go.Active = false);
    }

    /// <summary>Returns the curses among a unit's buffs, the oldest first.</summary>
    public static IEnumerable<CurseBuffInfo> findCurses(BattleUnit unit) => unit.buff.buffs
        .Select(unit.getBattle().skillPool.findActiveObject)
        .Select(buff => buff == null ? null : CurseBuffReader.getInstance().getItem(buff.getBuffID()))
        .OfType<CurseBuffInfo>();

    public void setActive(bool active) => m_go.Active = active;

    public void showCursePanel()
    {
        m_cursePanel_go.Active = true;
        if (LocalPlayer.hero is not { } hero)
            return;
        m_descList = [.. findCurses(hero).Select(curse => curse.desc)];
        m_wrapScrollList.resetSize(m_descList.Count);
    }
}
