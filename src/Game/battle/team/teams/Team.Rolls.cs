using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.team.e;

public static partial class ProtoC
{
    // While a roll runs, its drop unit is off the map and belongs to the roll.
    public partial class Team
    {
        private const int ROLL_DURATION = 10_000; // milliseconds

        public bool isRolling => pickItemInfos.Count > 0;

        /// <summary>Whether items of this type are rolled for. The others go to whoever picks them up.</summary>
        public static bool checkItemType(Item item) => item.isType(ITEM_TYPE.IT_EQUIP) || skipItemQuality(item);

        /// <summary>Whether the item is rolled for regardless of the members' quality options.</summary>
        public static bool skipItemQuality(Item item) => (ITEM_TYPE)item.type is ITEM_TYPE.IT_BAG or ITEM_TYPE.IT_MATERIAL;

        public void routine(Battle battle, int deltaTime)
        {
            for (var i = 0; i < pickItemInfos.Count; i++)
            {
                PickItemInfo roll = pickItemInfos[i];
                if (roll.isAllChose() || battle.frame.hasExpired(roll.startFrame, (uint)roll.showDuration))
                {
                    finish(roll);
                    i--;
                }
            }
        }

        public void close(Battle battle)
        {
            foreach (PickItemInfo roll in pickItemInfos)
                release(battle.unitPool.findActiveObject(roll.itemUnitHandle));
            pickItemInfos.Clear();
        }

        /// <summary>False for equipment that every member present ignores.</summary>
        public bool checkPick(Item item)
        {
            if (!item.isType(ITEM_TYPE.IT_EQUIP))
                return true;
            foreach (BattleUnit member in activeMembers)
                if (member.location.isInMap && !member.asHero().team.isIgnoreItemQuality(item))
                    return true;
            return false;
        }

        /// <summary>Whether the hero has rolled for an item that isn't given away yet.</summary>
        public bool checkHasRolling(BattleUnit unit) => pickItemInfos.Exists(roll => roll.findRollResult(unit.handle)?.hasRolled == true);

        public int findPickItemInfoIndex(Handle itemUnitHandle) => pickItemInfos.FindIndex(roll => roll.itemUnitHandle == itemUnitHandle);

        /// <summary>Takes an item off the ground and starts the roll for it.</summary>
        public void pickItem(BattleUnit itemUnit, BattleUnit hero)
        {
            var roll = new PickItemInfo(itemUnit, ROLL_DURATION, m_battle.frame.currentFrame, hero);
            itemUnit.location.leaveMap();
            initPickItemInfoData(itemUnit.asItem().item, roll);
            if (roll.isAllChose())
            {
                finishPick(roll);
                return;
            }
            pickItemInfos.Add(roll);
            fireNewTeamRolItemInfo(roll);
        }

        public void choose(Handle itemUnitHandle, BattleUnit hero, bool giveup)
        {
            int index = findPickItemInfoIndex(itemUnitHandle);
            if (index >= 0)
                pickItemInfos[index].choose(hero, giveup);
        }

        /// <summary>Decides every roll in which the hero hasn't chosen yet.</summary>
        public void chooseAll(BattleUnit unit, bool isGiveup)
        {
            foreach (PickItemInfo roll in pickItemInfos)
                if (roll.findRollResult(unit.handle)?.point == RollResult.UNDECIDED)
                    roll.choose(unit, isGiveup);
        }

        private void initPickItemInfoData(Item item, PickItemInfo roll)
        {
            if (!checkItemType(item))
            {
                roll.owner.unitHandle = roll.m_picker;
                return;
            }
            foreach (BattleUnit member in activeMembers)
            {
                if (!member.location.isInMap)
                    continue;
                bool isIgnored = !skipItemQuality(item) && member.asHero().team.isIgnoreItemQuality(item);
                roll.rollResults.Add(new RollResult
                {
                    unitHandle = member.handle,
                    point = isIgnored ? RollResult.PASSED : RollResult.UNDECIDED,
                    bonusPoint = RollResult.NO_BONUS_YET,
                });
            }
        }

        private void fireNewTeamRolItemInfo(PickItemInfo roll)
        {
            if (m_battle.playerControl.getLocalPlayerBattleUnit() is { } local
                && roll.findRollResult(local.handle)?.point == RollResult.UNDECIDED)
                EventModule.raise<NewTeamRollItem>(e => e.pickItemInfo = roll);
        }

        /// <summary>The last member wins every pending roll. What that member has passed on drops at the member's feet.</summary>
        private void distributeItemToLastMember(Handle member)
        {
            while (pickItemInfos is [var roll, ..])
            {
                roll.m_picker = member;
                roll.setBest(roll.findRollResult(member) is { point: not RollResult.PASSED } result ? result : null);
                finish(roll);
            }
        }

        /// <summary>Ends a pending roll. Whoever hasn't chosen passes.</summary>
        private void finish(PickItemInfo roll)
        {
            pickItemInfos.Remove(roll);
            foreach (RollResult result in roll.rollResults)
                if (result.point == RollResult.UNDECIDED)
                    result.point = RollResult.PASSED;
            finishPick(roll);
            EventModule.raise<FinishTeamRollItem>(e => e.pickItemInfo = roll);
        }

        /// <summary>Gives the item to the winner. Without one it drops at the picker, or else where it lay.</summary>
        private void finishPick(PickItemInfo roll)
        {
            UnitPool units = m_battle.unitPool;
            if (units.findActiveObject(roll.itemUnitHandle) is not { } itemUnit)
                return;

            Item item = itemUnit.asItem().item;
            if (units.findActiveObject(roll.owner.unitHandle) is { } winner)
                give(winner, item);
            else
                drop(units.findActiveObject(roll.m_picker) is { location.isInMap: true } picker ? picker : itemUnit, item);
            release(itemUnit);
        }

        private static void give(BattleUnit winner, Item item)
        {
            BagControl.BagErrorCode code = winner.asHero().bag.gainItem(item);
            if (code != BagControl.BagErrorCode.OK)
                drop(winner, item);
            PickItemEvent.raise(code, winner.handle);
        }

        private static void drop(BattleUnit at, Item item) => RewardBagItem.rewardItem(at, item, at.location.position);

        private static void release(BattleUnit? itemUnit)
        {
            itemUnit?.close();
            itemUnit?.getBattle().unitPool.release(itemUnit);
        }
    }
}
