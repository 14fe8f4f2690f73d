using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    public partial class CharacterData
    {
        /// <summary>Copies a character, with an entry for every difficulty and every fashion slot.</summary>
        public void copyFrom(CharacterData source)
        {
            ProtoTypeCopy(source, this);
            fashionData = EquipFashionData.createSet(fashionData);

            var floors = new List<MaxFloorData>();
            for (byte type = 0; type < (byte)DIFFICULTY_TYPE.DT_COUNT; type++)
                floors.Add(new MaxFloorData { type = type, floor = findFloor(type) });
            maxFloorData = floors;
        }

        public int getMaxFloor(byte difficulty, byte cap) => Math.Min(findFloor(difficulty), cap);

        /// <summary>The highest floor reached, as far as rankings count the floors of the difficulty.</summary>
        public int getClampedMaxFloor(byte difficulty) =>
            getMaxFloor(difficulty, SkipUploadFloorReader.getInstance().getInfoByDifficulty(difficulty)?.level ?? 0);

        /// <summary>Whether the floor has been reached on any difficulty.</summary>
        public bool checkReachFloor(int floor) => maxFloorData?.Exists(best => best.floor >= floor) == true;

        /// <summary>The last adventure difficulty in which a floor was reached; 0 if there is none.</summary>
        public byte getMaxPassedType() =>
            maxFloorData.FindLast(static best => best.floor != 0 && FloorInfoReader.getInstance().isAdventure(best.type))?.type ?? 0;

        private int findFloor(byte difficulty) => maxFloorData.Find(best => best.type == difficulty)?.floor ?? 0;
    }
}
