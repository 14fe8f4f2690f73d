/*
 * Declares two table readers whose lookups are all inherited from DataReader.
 */
namespace brav.vrk.battle.logic.skill.etc;

public sealed class SkillTagReader : DataReader<SkillTagReader, SkillTagInfo>;

public sealed class MechanismSkillInfoReader : DataReader<MechanismSkillInfoReader, MechanismSkillInfo>;
