/*
 * Evaluates template conditions one kind at a time against a running skill whose user is the hero
 * and whose target is the monster. The constructor places the two one unit apart with the monster
 * facing along z, and the expected distances and angles follow from that. Tests fill the body that
 * belongs to the condition type and pass it to the check helper. Where validate is left out it is
 * false, which turns the condition around, so some asserts expect true for something that is not
 * the case.
 */
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.INTERVAL_TYPE;
using static ProtoC.SKILL_TARGET;
using static ProtoC.TEMPLATE_CONDITION_TYPE;

namespace Game.Tests.battle.skill;

/// <summary>The conditions of templates, for a skill that the hero uses on the monster.</summary>
public sealed class TemplateConditionTests : AbilityFixture
{
    /// <summary>
    /// Known types run from 0 to 47. The loop below goes one further, so 48 stands for a type that
    /// the condition does not know.
    /// </summary>
    private const int KINDS = 48;

    private readonly Skill skill;

    public TemplateConditionTests()
    {
        skill = run(probe("skill", length: 5000))!;
        hero.location.position = new VInt3(5, 0, 5);
        monster.location.position = new VInt3(5, 0, 6);
        monster.location.forward = new VInt3(0, 0, 1);
    }

    [Fact]
    public void Without_its_unit_a_condition_fails_even_when_negated()
    {
        // The skill keeps running without its user, so that conditions look for a unit that is
        // gone.
        remove(hero);
        var holding = new List<TEMPLATE_CONDITION_TYPE>();
        for (byte type = 0; type <= KINDS; type++)
        {
            // With all fields zero, the target is the skill's own unit, intervals are empty and checks are negated.
            var message = new StreamMessage();
            // One type byte and 40 zeros, more than a body needs, so load decides by the type how
            // many bytes it takes.
            message.writeData([type, .. new byte[40]]);
            var condition = new TemplateCondition();
            condition.load(message);
            var written = new StreamMessage();
            condition.dump(written);
            // Dump has to write as many bytes as load has read, or data behind the condition would
            // be read from the wrong place.
            Assert.Equal(message.readPos, written.getSize());
            // Only the unknown type has no body and consists of the type byte alone.
            Assert.Equal(type == KINDS, written.getSize() == 1);
            if (condition.check(skill, skill.templates[0], null))
                holding.Add((TEMPLATE_CONDITION_TYPE)type);
        }
        // A negated check of a missing unit mostly fails instead of turning true. The kinds listed
        // here are the exceptions, and the unknown type is not among them.
        Assert.Equal(
            [TCT_TARGET_VALIDATE, TCT_UNIT_TYPE_COUNT, TCT_AREA_IN_MAP, TCT_CHECK_UNIT_OWNER, TCT_SKILL_HAS_TAG, TCT_SAME_GUILD],
            holding);
    }

    [Theory]
    [InlineData(IT_OPEN_CLOSE, true)]
    [InlineData(IT_CLOSE_OPEN, false)]
    public void Distances_are_in_thousandths(INTERVAL_TYPE type, bool holds) =>
        Assert.Equal(holds, check(TCT_DISTANCE, new() { distance = new() { target = (int)ST_TARGET, interval = new() { type = (byte)type, max = 1000 } } }));

    [Theory]
    [InlineData(5, 7, 0, 0)]
    [InlineData(5, 5, 179, 0)]
    [InlineData(6, 6, 90, -90)]
    [InlineData(4, 6, 90, 90)]
    public void Angles_are_measured_from_the_facing_of_the_target(int x, int z, int angle, int signed)
    {
        // The monster stands at x 5, z 6 and looks towards larger z. A hero at z 7 is straight
        // ahead, at x 6 he is at 90 degrees unsigned and -90 signed, and at x 4 both are 90.
        // Directly behind, the unsigned angle is about 180 while the signed one is about 0.
        hero.location.position = new VInt3(x, 0, z);
        Assert.True(check(TCT_INCLINATION, new() { inclination = new() { target = (int)ST_TARGET, interval = about(angle), validate = true } }));
        Assert.True(check(TCT_INCLINATION_2, new() { inclination2 = new() { target = (int)ST_TARGET, interval = about(signed), validate = true } }));
    }

    [Fact]
    public void Conditions_check_buffs_abilities_type_and_collisions()
    {
        buffRow(5).skillTagList = [4];
        abilityRow(1, detail(ABILITY_TYPE.AT_VOID, ABILITY_CHANGE_TYPE.ACT_ADD, 1));
        putRows();
        // A buff that the unit does not have counts as one with 0 layers.
        Assert.True(check(TCT_BUFF_LAYER, new() { buffLayer = new() { target = (int)ST_TARGET, buffID = 5, layer = exactly(0) } }));
        addBuff(5, layers: 2);
        monster.ability.addAbilityByGm(1);
        Assert.True(check(TCT_BUFF_LAYER, new() { buffLayer = new() { target = (int)ST_TARGET, buffID = 5, layer = exactly(2) } }));
        Assert.True(check(TCT_BUFF_COUNT, new() { buffCount = new() { target = (int)ST_TARGET, tagID = 4, interval = exactly(1) } }));
        // The owner is left at zero, which is the skill's own unit: the hero owns the buff on the
        // monster.
        Assert.True(check(TCT_BUFF, new() { buff = new() { target = (int)ST_TARGET, buffID = 5, checkOwner = true, validate = true } }));
        // The monster carries the buff without owning it; the check is negated and therefore
        // holds.
        Assert.True(check(TCT_BUFF, new() { buff = new() { target = (int)ST_TARGET, buffID = 5, checkOwner = true, owner = (int)ST_TARGET } }));
        Assert.True(check(TCT_ABILITY, new() { ability = new() { target = (int)ST_TARGET, abilityType = (int)ABILITY_TYPE.AT_VOID, validate = true } }));
        Assert.True(check(TCT_UNIT_TYPE, new() { unitType = new() { target = (int)ST_TARGET, type = UNIT_TYPE.HT_WILDLING, validate = true } }));
        // Negated as well: it holds as long as the monster touches nobody and fails once the hero
        // is among its collisions.
        Assert.True(check(TCT_IN_COLLIDE, new() { inCollide = new() { collideUnit = (int)ST_TARGET } }));
        monster.collider.collides.Add(new CollideInfo { target = hero.handle });
        Assert.False(check(TCT_IN_COLLIDE, new() { inCollide = new() { collideUnit = (int)ST_TARGET } }));
    }

    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(2, 0, true)]
    [InlineData(1, 1, true)]
    public void Living_units_of_a_type_are_counted(int count, int range, bool holds)
    {
        spawn(MONSTER).attribute.hp = 10;
        spawn(MONSTER).attribute.hp = 0;
        // The unit with 0 hit points is left out, so the fixture's monster and the one with 10
        // make two. With a range of 0 a count of 1 therefore fails and 2 holds, while a range of 1
        // leaves a single unit.
        Assert.Equal(holds, check(TCT_UNIT_TYPE_COUNT, new() { unitTypeCount = new() { type = UNIT_TYPE.HT_WILDLING, count = count, range = range, validate = true } }));
    }

    [Fact]
    public void Damage_is_compared_as_a_value_or_as_a_percentage()
    {
        skill.context.damage = 250;
        monster.attribute.setAttrChange(BATTLE_ATTRIBUTE_TYPE.ARMOR, 500, 0);
        Assert.True(check(TCT_DAMAGE, new() { damage = new() { interval = exactly(250) } }));
        // 250 damage is 50 percent of 500 armor.
        Assert.True(check(TCT_DAMAGE, share(BATTLE_ATTRIBUTE_TYPE.ARMOR, 50)));
        // The monster has no luck, so the percentage would divide by zero; it counts as 0 instead.
        Assert.True(check(TCT_DAMAGE, share(BATTLE_ATTRIBUTE_TYPE.LUCKY, 0)));

        static TemplateCondition.BODY share(BATTLE_ATTRIBUTE_TYPE attribute, int percent) =>
            new() { damage = new() { target = (int)ST_TARGET, percent = true, attribute = attribute, interval = exactly(percent) } };
    }

    /// <summary>
    /// The hero is passed as the unit to check, and the body's target selects the monster as the
    /// other side.
    /// </summary>
    private bool check(TEMPLATE_CONDITION_TYPE type, TemplateCondition.BODY body) =>
        new TemplateCondition { type = (byte)type, body = body }.check(skill, skill.templates[0], hero);

    private static Interval exactly(int value) => new() { type = (byte)IT_CLOSE_CLOSE, min = value, max = value };

    /// <summary>Angles in fixed point can be just below a whole number.</summary>
    private static Interval about(int value) => new() { type = (byte)IT_CLOSE_CLOSE, min = value - 1, max = value + 1 };
}
