using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.e;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.team.e;
using brav.vrk.battle.perform.common;

public static partial class ProtoC
{
    public partial class AttributeControl
    {
        /// <summary>Updates the outing summary, the magic gas and the statistics for a hero's death.</summary>
        private void endOuting(BattleUnit? attacker)
        {
            BattleUnit victim = getOwner();
            sumUp(attacker);
            if (attacker != null && (CAMP_TYPE)attacker.camp.type == CAMP_TYPE.CT_PLAYER)
                loseGas(attacker);
            if (victim.getBattle().floor.isGuildBattle())
                loseGuildItems();
            victim.statistics.deadCount++;

            // Alone, only frames with an action are saved, and a restart must not undo the death.
            if (victim.shouldSaveDB() && victim.getBattle().frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
                Cmd_Frame.sendPing();

            HeroDeadEvent death = ClassObjectPool<HeroDeadEvent>.getInstance().get();
            death.deadHero = victim;
            dispatch(death);
        }

        private void sumUp(BattleUnit? attacker)
        {
            BattleUnit.BODY.Hero hero = getOwner().asHero();
            BattleDataControl summary = hero.battleDataControl;
            summary.mudererName = findHero(attacker)?.asHero().charDetailData.nickname ?? "";
            summary.countTime();
            summary.updateData(SUMMATION_DETAIL_TYPE.SDT_MAGICGAS, hero.magicGas.gas, isAdd: false);
            summary.updateData(SUMMATION_DETAIL_TYPE.SDT_GEMS, hero.taoismCompass.getGemSum(), isAdd: false);
            summary.countTeam();
        }

        /// <summary>Gives the victim's magic gas to the enemy hero that created the killer.</summary>
        private void loseGas(BattleUnit attacker)
        {
            if (findHero(attacker.camp.getCreater(recursively: false)) is { } winner && !winner.isDead()
                && winner.camp.getCampRelation(getOwner()) == CAMP_RELATION_TYPE.CRT_ENEMY)
                winner.asHero().magicGas.addGas(getOwner().asHero().magicGas.gas);
        }

        /// <summary>In a guild battle, a dead hero drops the items that score, and is revived after a while, whatever killed him.</summary>
        private void loseGuildItems()
        {
            BattleUnit victim = getOwner();
            BagControl bag = victim.asHero().bag;
            foreach (int id in GlobalConfigReader.getInstance().guild_battle_drop_itemID_list)
            {
                // In all bags, because the first one may be full of what the hero has brought along.
                foreach (Item item in (Item[])[.. bag.fetchItems(item => item.id == id)])
                {
                    int bagIndex = item.bagIndex;
                    if (!bag.throwItem(bagIndex, item.pos, (int)item.count))
                        continue;
                    DiscardItemEvent discarded = ClassObjectPool<DiscardItemEvent>.getInstance().get();
                    discarded.context.bagIndex = bagIndex;
                    discarded.context.handle = victim.handle;
                    dispatch(discarded);
                }
            }

            victim.getBattle().getControl<Perform_GuildBattleControl>()?.addDeadPlayerInfo(victim.handle);
            if (!victim.shouldSaveDB())
                return;
            GuildBattleHeroDeadEvent death = ClassObjectPool<GuildBattleHeroDeadEvent>.getInstance().get();
            death.showUI = false;
            dispatch(death);
        }
    }
}
