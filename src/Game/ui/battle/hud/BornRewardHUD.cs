/*
 * Shows the reward's name in the item's colour, and a click has the battle's
 * Perform_BornRewardControl finish the selection, or does nothing if there is no such control. The
 * notice follows both setActive and the press on the name's background, so letting go turns it off
 * until the next press or setActive(true).
 */
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The name of the starting reward that the hero stands at; touching it chooses that reward.</summary>
public sealed class BornRewardHUD : NameHUD<BornRewardHUD>
{
    private Item? m_item;

    public BornRewardHUD(Node go, BattleUIdata battleUI) : base(go, battleUI) =>
        Listener.Of(go.Need("name/bg2")).Pressed = (_, isDown) => setNoticeActive(isDown);

    public override BornRewardHUD clone() => new(copyWidgets(), getBattleUI());

    public override void setActive(bool active)
    {
        base.setActive(active);
        setNoticeActive(active);
    }

    public void setData(Item item)
    {
        // Repeated calls with the same item leave the label alone.
        if (item == m_item)
            return;
        m_item = item;
        m_label.SetText(item.getInfo().name.getText());
        m_label.Color = ItemUIUtils.getItemNameColor(item);
    }

    protected override void onClick(BattleUnit hero) => hero.getBattle().getControl<Perform_BornRewardControl>()?.finishSelect();
}
