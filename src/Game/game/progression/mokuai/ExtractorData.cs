using brav.vrk.mokuai.etc;

public static partial class ProtoC
{
    [Record]
    public partial class ExtractorData
    {
        public byte level;
        public int currentCapacity; // the magic gas at lastUpdateTime
        public uint lastUpdateTime;
        public uint upgradeTime; // when the running upgrade ends, 0 for none

        /// <summary>Returns null until the data has been loaded.</summary>
        public ExtractorInfo? getInfo() => ExtractorInfoReader.getInstance().getItem(level);

        /// <summary>Returns the seconds that one unit of gas takes, or 0 if none is produced.</summary>
        public uint getInterval() => getInfo() is { extractorCount: > 0 } info ? (uint)brav.time.SECS_PER_HOUR / info.extractorCount : 0;

        /// <summary>Returns the magic gas at a server time. A stock above the maximum is kept, but doesn't grow.</summary>
        public int getCapacity(uint time)
        {
            uint interval = getInterval();
            int max = getInfo()?.maxCapacity ?? 0;
            // A clock that went back counts as no time passed.
            if (currentCapacity >= max || interval == 0 || time <= lastUpdateTime)
                return currentCapacity;
            return (int)Math.Min((long)currentCapacity + ((time - lastUpdateTime) / interval), max);
        }

        public override string ToString() =>
            $"level {level} currentCapacity {currentCapacity} lastUpdateTime {lastUpdateTime} upgradeTime {upgradeTime}";
    }
}
