using brav.vrk.battle.logic.reward.etc;
using static ProtoC.EQUIP_SLOT_TYPE;

public static partial class ProtoC
{
    // Keeps what the character list shows up to date without asking the server.
    public partial class CharacterData
    {
        /// <summary>
        /// Puts on what the local server gives every new character, because it describes the character only at the next sign-in.
        /// Another server may use the setting differently.
        /// </summary>
        public void wearStartingEquipment()
        {
            if (RewardGroupReader.getInstance().getItem(GlobalConfigReader.getInstance().init_equip_reward) is not { } outfit)
                return;
            var entries = outfit.difficultyList[0].levels.SelectMany(static band => band.rewards).SelectMany(static rated => rated.getEntries());
            foreach (RewardBagItem entry in entries)
            {
                if ((REWARD_TYPE)entry.type == REWARD_TYPE.RT_EQUIP_CREATE
                    && EquipGeneraterRuleReader.getInstance().getItem((uint)entry.body.equipCreate.equipCreateID) is { slot1: [var slot, ..] } rule)
                    updateCharEquipData((EQUIP_SLOT_TYPE)slot, rule.itemID);
            }
        }

        public void updateLevel(ushort newLevel) => level = newLevel;

        /// <summary>Does nothing until the server has described the character.</summary>
        public void updateMaxFloor(byte difficulty, int floor)
        {
            foreach (MaxFloorData best in maxFloorData ?? [])
                if (best.type == difficulty)
                    best.floor = Math.Max(best.floor, floor);
        }

        /// <summary>Counts the current floor, but only up to the floor that the server accepts without validation.</summary>
        public void updateMaxFloor(Battle battle)
        {
            FloorControl floor = battle.floor;
            if (floor.isNormalLevel()
                && maxFloorData.Find(entry => entry.type == floor.difficulty) is { } best
                && best.floor < floor.currentFloor
                && SkipUploadFloorReader.getInstance().getItem(floor.difficulty) is { } limit)
                best.floor = (int)Math.Min(floor.currentFloor, limit.level);
        }

        /// <summary>Only a bound item in a valid slot shows on the character.</summary>
        public void updateCharEquipData(EQUIP_SLOT_TYPE slot, bool isSlotValid, Item? item) =>
            updateCharEquipData(slot, isSlotValid && item is { isBind: true } ? item.id : 0);

        public void updateCharEquipData(EQUIP_SLOT_TYPE slot, uint id)
        {
            switch (slot)
            {
                case EST_HEAD: equipData.head = (int)id; break;
                case EST_CLOTHES: equipData.body = (int)id; break;
                case EST_MAIN_WEAPON: equipData.mainWeapon = (int)id; break;
                case EST_ASSISTANT_WEAPON: equipData.secondWeapon = (int)id; break;
            }
        }
    }
}
