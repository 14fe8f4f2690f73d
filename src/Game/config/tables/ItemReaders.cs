/*
 * Binds the rows for generated item attributes and skills, use limits, effect groups and affixes
 * to their base readers. AffixInheritReader alone builds on LevelReader; the others use
 * DataReader.
 */
namespace brav.vrk.common.etc;

public sealed class ItemGenerateAttrReader : DataReader<ItemGenerateAttrReader, ItemGenerateAttrInfo>;

public sealed class ItemGenerateSkillReader : DataReader<ItemGenerateSkillReader, ItemGenerateSkillInfo>;

public sealed class ItemUsePlayModeLimitInfoReader : DataReader<ItemUsePlayModeLimitInfoReader, ItemUsePlayModeLimitInfo>;

public sealed class EffectGroupInfoReader : DataReader<EffectGroupInfoReader, EffectGroupInfo>;

public sealed class AffixGroupReader : DataReader<AffixGroupReader, AffixGroupInfo>;

public sealed class AffixInheritReader : LevelReader<AffixInheritReader, AffixInheritInfo>;
