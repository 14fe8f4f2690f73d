namespace brav.vrk.common.etc;

public sealed class HairStylePresetInfoReader : DataReader<HairStylePresetInfoReader, HairStylePresetInfo>;

public sealed class HairColorPresetInfoReader : DataReader<HairColorPresetInfoReader, HairColorPresetInfo>;

public sealed class SkinColorPresetInfoReader : DataReader<SkinColorPresetInfoReader, SkinColorPresetInfo>;

public sealed class EyeColorPresetInfoReader : DataReader<EyeColorPresetInfoReader, EyeColorPresetInfo>;
