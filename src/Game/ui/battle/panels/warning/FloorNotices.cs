/*
 * Keeps two independent switches for each notice: Enabled says whether the notice applies, and the
 * node's Active whether the pair is shown at all, so hiding does not lose the state. The kill-all
 * flag is worked out in update, but the treasure map's only in updateTreasureMapInfo.
 */
using Assets.Scripts.game.ui.uidata.battle;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>Two permanent notices: monsters keep the exit closed, and a treasure map can be used on this floor.</summary>
internal sealed class FloorNotices(Node screen)
{
    private readonly Label m_levelWarning = screen.Need<Label>("LevelWarning");
    private readonly Label m_lblTreasureMap = screen.Need<Label>("TreasureMapNotice");

    public void reset() => m_levelWarning.Enabled = m_lblTreasureMap.Enabled = false;

    public void setActive(bool active) => m_levelWarning.Node.Active = m_lblTreasureMap.Node.Active = active;

    public void update(Battle battle)
    {
        var gate = battle.mapControl.hasMapConditionUnit(WARNING_COND_TYPE.KILLALL);
        // Without a gate or its warning control this compares null with 0, which is false, so the
        // notice stays off.
        m_levelWarning.Enabled = gate?.warningControl?.getLeftCount() > 0;
        m_levelWarning.SetText(BattleStringTable.NextLayerCondition.getText());
        m_lblTreasureMap.SetText(BattleStringTable.ThisLayerCanUseTreasureMap.getText());
    }

    public void updateTreasureMapInfo() =>
        m_lblTreasureMap.Enabled = Item.checkPlayModeLimit((byte)ITEM_TYPE.IT_TREASUREMAP, GameDataCenter.getInstance().mode)
            && LocalPlayer.hero?.asHero().bag.checkTreasureMapLevel() == true;
}
