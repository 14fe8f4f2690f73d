/*
 * Changes the gas once, on entry, by the row's value for the skill's level. The layer index is
 * fixed at 0, so buff layers don't matter.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a hero magic gas, or takes some with a negative value.</summary>
[Record]
public partial class ChangeMagicGasLogic : SkillTemplateLogic
{
    private const int REQUIRED_LISTS = 2;

    [RowOf<SkillParamInfo>] public int paramID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (findParam(paramID) is not { } param)
            return;
        // Checked before the kind of unit, so a short row stops the template for non-heroes too.
        if (param.getListCount() < REQUIRED_LISTS)
            data.forceStop();
        else if (unit.isHero())
            change(unit.asHero().magicGas, param.getLeveledValue(skill.getLevel(), layerIndex: 0));
    }

    private static void change(MagicGasControl control, int gas)
    {
        // Both calls get an amount without a sign: -30 becomes reduceGas(30).
        if (gas < 0)
            control.reduceGas(-gas);
        else
            control.addGas(gas);
    }
}
