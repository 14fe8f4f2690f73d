/*
 * Finds skill parameter rows by id; the result may be null.
 */
namespace brav.vrk.battle.logic.skill.etc;

public sealed class SkillParamReader : DataReader<SkillParamReader, SkillParamInfo>
{
    public SkillParamInfo? getSkillParamDetail(uint paramID) => getItem(paramID);
}
