using System.Numerics;
using brav.vrk.battle.logic.equip;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Opens a second equipment tip beside the first, for the item that the hero wears in the same slot.</summary>
public sealed class CompareButton
{
    private readonly Node m_go;
    private readonly Node m_tipNode;
    private readonly EquipTips m_tip;
    private readonly UIButtonXP m_button;
    private readonly Vector3 m_leftPlace;
    private readonly Vector3 m_rightPlace;
    private EquipOrigin? m_data;

    public CompareButton(Node go)
    {
        m_go = go;
        m_tipNode = go.Need("EquipmentedTips");
        m_leftPlace = m_tipNode.LocalPosition;
        m_rightPlace = go.Need("RightPlace").LocalPosition;
        m_tip = new EquipTips(m_tipNode);
        m_tip.onClick = _ => m_tip.hide();
        m_button = go.Need<UIButtonXP>("bg");
        Listener.Of(m_button.Node).Pressed = onButtonComparePressed;
    }

    public void setData(BattleUnit? unit, Item? item)
    {
        setEnabled(item != null);
        m_data = item != null ? new EquipOrigin(unit, item, "") : null;
        m_tip.hide();
    }

    public void setActive(bool active) => m_go.Active = active;

    private void setEnabled(bool isEnabled)
    {
        m_button.Enabled = isEnabled;
        m_button.showEnabled(isEnabled);
    }

    private void onButtonComparePressed(Node button, bool isDown)
    {
        if (!isDown || m_data is not { } worn)
            return;
        if (m_tip.isActive())
            m_tip.hide();
        else
            showWorn(worn);
    }

    private void showWorn(EquipOrigin worn)
    {
        m_tipNode.LocalPosition = m_leftPlace;
        m_tip.show(worn.m_owner, worn);
        if (!TipPlacement.fitsHorizontally(TipPlacement.measure(m_tipNode)))
            m_tipNode.LocalPosition = m_rightPlace;
        TipPlacement.moveOntoScreen(m_tipNode, TipPlacement.measure(m_tipNode));
    }
}
