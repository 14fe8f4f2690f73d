using brav.vrk.item;
using static ProtoC.REWARD_TYPE;

public static partial class ProtoC
{
    // How a drawn entry reaches a unit. The kinds that aren't named here are granted by the server only.
    public partial class RewardBagItem
    {
        private REWARD_TYPE kind => (REWARD_TYPE)type;

        /// <summary>Puts an existing item on the ground near a position.</summary>
        public static void rewardItem(BattleUnit unit, Item item, VInt3 centerPos) => ItemDrop.dropItem(unit, item, centerPos);

        /// <summary>Drops the entry at a dead unit, or grants it at once if it is experience or magic gas.</summary>
        public void doReward(BattleUnit unit, BattleUnit deadUnit, VInt3 offSet)
        {
            VInt3 center = deadUnit.location.position + offSet;
            if (kind is RT_EXP or RT_MAGICGAS)
                grantToTeam(unit);
            else if (doReward(unit.getBattle()) is not { } item)
                return;
            else if (kind == RT_EQUIP_CREATE)
                ItemDrop.dropEquipment(unit, deadUnit, item, center);
            else
                ItemDrop.dropItem(unit, item, center, deadUnit);
        }

        /// <summary>Makes the item of an item or equipment entry. Amulets and chips can't be dropped or sold on a floor.</summary>
        public Item? doReward(Battle battle) => kind is RT_ITEM or RT_EQUIP_CREATE ? createItem(battle) : null;

        /// <summary>Grants the entry without dropping it, and describes what was granted in <paramref name="rewardItem"/>.</summary>
        /// <returns>False if the entry has granted nothing.</returns>
        public bool doRewardToBag(BattleUnit unit, bool autoBind, RewardItem? rewardItem)
        {
            if (kind is RT_EXP or RT_MAGICGAS)
            {
                grantToTeam(unit);
                if (kind == RT_EXP)
                    rewardItem?.setExp(count.max);
                else
                    rewardItem?.setMagicGas(count.max);
                return true;
            }

            if (createItem(unit.getBattle()) is not { } item)
                return false;
            rewardItem?.setItemData(item);
            if (unit.isHero())
                give(unit, item, autoBind);
            return true;
        }

        private Item? createItem(Battle battle)
        {
            RandomGenerator random = battle.randomGenerator;
            return kind switch
            {
                RT_ITEM => ItemManager.createItem(body.item.itemID, random),
                RT_EQUIP_CREATE =>
                    ItemManager.createItemByGeneraterAndDifficulty(body.equipCreate.equipCreateID, random, battle.floor.difficulty),
                RT_AMULET_CREATE => ItemManager.createAmuletChipItem(body.amuletCreate.itemID, (byte)body.amuletCreate.level, random),
                RT_CHIP_CREATE => ItemManager.createAmuletChipItem(body.chipCreate.itemID, (byte)body.chipCreate.generateID, random),
                _ => null,
            };
        }

        private static void give(BattleUnit hero, Item item, bool autoBind)
        {
            if (autoBind)
                item.bind();
            if (item.isType(ITEM_TYPE.IT_AMULET))
                hero.asHero().amulet.bopiAmuletItems.Add(item);
            else if (item.isType(ITEM_TYPE.IT_CHIP))
                hero.asHero().amulet.bopiChipItems.Add(item);
            else if (hero.asHero().bag.putItemIntoBagEx(item, BagControl.ANY_BAG) > BagControl.BagErrorCode.PileOK)
                rewardItem(hero, item, hero.location.position); // it would be lost otherwise
        }

        /// <summary>Gives the full amount to the hero behind the unit, or to each living member of that hero's team.</summary>
        private void grantToTeam(BattleUnit unit)
        {
            if (findHero(unit) is not { } hero)
                return;
            if (hero.asHero().team.getTeam() is not { } team)
            {
                grant(hero);
                return;
            }
            foreach (BattleUnit member in team.activeMembers)
                if (!member.isDead() && (kind == RT_EXP || member.location.isInMap))
                    grant(member);
        }

        private void grant(BattleUnit hero)
        {
            if (kind == RT_EXP)
                hero.attribute.addExp((uint)count.max);
            else
                hero.asHero().magicGas.addGas(count.max);
        }

        private static BattleUnit? findHero(BattleUnit unit)
        {
            if (unit.isHero())
                return unit;
            return (CAMP_TYPE)unit.camp.type == CAMP_TYPE.CT_PLAYER && unit.camp.getCreater(recursively: true) is { } creator
                && creator.isHero() && !creator.isDead() ? creator : null;
        }
    }
}
