using System.Reflection;
using brav.vrk.battle.logic.skill.templates;
using Content.Skills;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.UNIT_ACTION_TYPE;

namespace Game.Tests.battle.action;

/// <summary>
/// An action's parameters pass from a skill's definition to a request and on to the action, each time through a switch.
/// A kind of action that one of them leaves out would do nothing.
/// </summary>
public class ForgottenActionTests : ActionFixture
{
    private const int NUMBER = 10 * FrameSynchr.FRAME_LENGTH;

    private const string NEVER_REQUESTED = nameof(BattleAction.BODY.Dead.revive);

    /// <summary>A push lasts longer than its movement; a deprived unit waits for the next request.</summary>
    private static readonly UNIT_ACTION_TYPE[] OTHER_DURATION = [UAT_REPEL, UAT_DEPRIVED];

    private readonly List<string> missing = [];

    [Fact]
    public void Every_action_gets_its_parameters()
    {
        for (UNIT_ACTION_TYPE type = UAT_IDLE; type < UAT_COUNT; type++)
        {
            checkDefinition(type);
            checkRequest(type);
        }
        Assert.Empty(missing);
    }

    private void checkDefinition(UNIT_ACTION_TYPE type)
    {
        var caster = new ActionCaster { type = (byte)type };
        fill(caster.body);
        if (findMember(caster.body, type) is not { } parameters || ParameterRules.FindError(new SetStateLogic { caster = caster }) != null)
            return;
        var request = new ActionUseContext();
        caster.convertContext(request, run(probe("skill", length: LONG))!, SKILL_TARGET.ST_TARGET);
        compare($"{type} in {nameof(ActionCaster)}.{nameof(caster.convertContext)}", parameters, findMember(request.body, type));
    }

    private void checkRequest(UNIT_ACTION_TYPE type)
    {
        var action = new BattleAction(type);
        action.setBattle(battle);
        if (findMember(action.body, type) is not { } stored)
        {
            missing.Add($"{type} in {nameof(BattleAction)}.BODY.create");
            return;
        }

        var request = new ActionUseContext { type = (byte)type };
        fill(request.body);
        action.storeAction(request);
        if (findMember(request.body, type) is { } parameters)
            compare($"{type} in {nameof(BattleAction)}.BODY.copyFrom", parameters, stored);
        if (stored.GetType().GetField("time") != null && !OTHER_DURATION.Contains(type) && action.getActionDuration() != NUMBER)
            missing.Add($"{type} in {nameof(BattleAction)}.{nameof(action.getActionDuration)}");
    }

    /// <summary>Compares the simple fields that both records have.</summary>
    private void compare(string place, object source, object? copied)
    {
        if (copied == null)
            missing.Add(place);
        else
            missing.AddRange(
                from field in source.GetType().GetFields()
                let copy = copied.GetType().GetField(field.Name)
                where copy?.FieldType == field.FieldType && isSimple(field) && field.Name != NEVER_REQUESTED && !Equals(field.GetValue(source), copy.GetValue(copied))
                select $"{place}: {field.Name}");
    }

    private static object? findMember(object body, UNIT_ACTION_TYPE type) => body.GetType().GetFields()
        .FirstOrDefault(field => field.GetCustomAttributes<CaseAttribute>().Any(member => member.Kind.Equals(type)))?.GetValue(body);

    private void fill(object record)
    {
        foreach (FieldInfo field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            if (isSimple(field))
                field.SetValue(record, createSample(field));
            else if (field.FieldType == typeof(SkillUseContext))
                field.SetValue(record, aimed());
            else
                fill(field, record);
        }
    }

    private void fill(FieldInfo field, object record)
    {
        object part = Activator.CreateInstance(field.FieldType)!;
        fill(part);
        field.SetValue(record, part);
    }

    private static bool isSimple(FieldInfo field) => field.FieldType.IsValueType || field.FieldType == typeof(string);

    private object createSample(FieldInfo field) => field.GetValue(Activator.CreateInstance(field.DeclaringType!)) switch
    {
        int => NUMBER,
        byte => (byte)1,
        bool => true,
        VInt => (VInt)NUMBER,
        VInt3 => VInt3.right,
        Handle => monster.handle,
        null => "skill/late",
        { } value => value,
    };
}
