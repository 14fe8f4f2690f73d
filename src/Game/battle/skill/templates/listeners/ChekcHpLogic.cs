/*
 * Notes a loss against a remembered level in one run of doRoutine and judges it in the next, with
 * both values kept in data.body.checkHp.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Runs another template once, in the frame after a unit has lost hit points, then stops.</summary>
[Record]
public partial class ChekcHpLogic : SkillTemplateLogic
{
    public int hp; // fires only while (total hit points / loss) * 100 is at least this
    [TemplateIndex] public int templateIndex;

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_CHECK_HP;
        data.body.checkHp ??= new();
        data.body.checkHp.lastHp = 0;
        data.body.checkHp.damage = 0;
    }

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        if (skill.getUnit(target) is not { } unit)
            return false;
        data.body.checkHp.lastHp = (int)unit.attribute.hp;
        data.body.checkHp.damage = 0;
        return true;
    }

    public override bool doRoutine(Skill skill, SkillTemplate data, int deltaTime)
    {
        if (skill.getUnit(target)?.attribute is not { } attribute)
            return true;

        SkillTemplate.BODY.CheckHp watch = data.body.checkHp;
        // A loss of 200 out of 1000 gives 500, so it fires if hp is 500 or less. The zero test
        // also guards the division.
        if (watch.damage != 0 && attribute.getTotalHp() / watch.damage * 100 >= hp)
        {
            skill.getTemplate(templateIndex)?.runDirectly(FRAME);
            data.forceStop();
        }
        else if (attribute.hp < watch.lastHp)
        {
            // lastHp stays put while the hit points are below it, so losses over several runs add
            // up.
            watch.damage = watch.lastHp - (int)attribute.hp;
        }
        else
        {
            // Healing raises the level that later losses are measured from.
            watch.lastHp = (int)attribute.hp;
        }
        return true;
    }
}
