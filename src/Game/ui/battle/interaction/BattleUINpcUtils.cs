using game.ui.uidata.etc;

namespace game.ui.uidata.battle;

public static class BattleUINpcUtils
{
    /// <summary>Talks to an NPC, if the hero meets the conditions of one of its dialogue operations.</summary>
    public static void sendPickNpcFunc(Battle? battle, Handle npcHandle)
    {
        if (battle?.unitPool.findActiveObject(npcHandle) is not { } npc
            || battle.playerControl.getLocalPlayerBattleUnit() is not { } hero
            || DialogueTriggerInfoReader.getInstance().getItem(npc.id) is not { } trigger)
            return;
        var index = hero.dialogueControl.findOperationIndex(trigger.operationID);
        if (index >= 0)
            HudActions.selectNpc(npcHandle, hero.handle, index);
    }

    public static bool checkTriggerRaidus(BattleUnit npc, BattleUnit hero) =>
        HUDCommonUtils.isWithin(npc, hero, HUDCommonUtils.ReachSq);
}
