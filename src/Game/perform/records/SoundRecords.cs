using Engine.Audio;

public static partial class ProtoC
{
    [Record]
    public partial class UnitSFXInfo
    {
        public uint id;
        public List<SoundFxDetailInfo> soundFxInfo;
    }

    [Record]
    public partial class EquipExtraSFXInfo
    {
        public uint id;
        public List<SoundFxDetailInfo> soundFxInfo;
    }

    [Record]
    public partial class SoundFxDetailInfo
    {
        public string soundEvent; // the animation event that triggers it
        public List<string> audioClips; // one is picked at random
        public ushort volume; // in thousandths
        public ushort pitch; // in thousandths
        public byte spatialAtten;
        public byte loop;
        public ushort removeDelay; // milliseconds
        public ushort minDistance;
        public ushort maxDistance;
        public ushort startDelay; // milliseconds

        /// <summary>The clips that have been loaded so far, by their position in the list.</summary>
        [NotOnWire] internal AudioClip?[]? audioClipObjects;
    }

    [Record]
    public partial class UISFXInfo
    {
        public uint id;
        public string name;
        public string assetPath;
    }
}
