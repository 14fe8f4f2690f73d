using game.ui.common;

namespace game.ui.uidata.battle;

public static class BattleUIFriendUtils
{
    /// <summary>Starts reviving a dead teammate, unless magic gas has turned it into a fiend.</summary>
    public static void sendSaveFriend(Battle battle, Handle friend)
    {
        if (BattleUIUtils.isMagicGasChange(battle.unitPool.findActiveObject(friend)))
            Toast.middle(StringTable.getText("这名玩家魔化了，救不活了..."), ToastLength.Long);
        else
            HudActions.reviveFriend(friend);
    }
}
