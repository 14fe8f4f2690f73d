public static partial class ProtoC
{
    [Record]
    public partial class HairStylePresetInfo
    {
        public uint id;
        /// <summary>
        /// Holds a UIATLAS_TYPE as a plain byte, so only values from 0 to 255 fit.
        /// </summary>
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        public string assetPath;
    }

    [Record]
    public partial class HairColorPresetInfo
    {
        public uint id;
        public FixedColor color;
    }

    [Record]
    public partial class SkinColorPresetInfo
    {
        public uint id;
        public FixedColor color;
    }

    [Record]
    public partial class EyeColorPresetInfo
    {
        public uint id;
        public FixedColor color;
    }

    [Record]
    public partial class HairAttrWeightInfo
    {
        public uint id;
        /// <summary>
        /// This and the next three fields are unsigned, so 0 is the lowest value a row can hold for
        /// an attribute.
        /// </summary>
        public uint strength;
        public uint agile;
        public uint intellect;
        public uint physique;
    }
}
