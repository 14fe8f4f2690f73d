/*
 * Keeps one conversion in force and replaces it when the buff layer changes. On each run doRoutine
 * compares the current layer with the one saved in the template's body, has doLeave revert the old
 * conversion, and merges the new one. A saved layer of NONE means that nothing is applied.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Converts one attribute into another while it runs. The parameter row scales the conversion by buff layer.</summary>
[Record]
public partial class SetAttributeTrunLogic : SkillTemplateLogic
{
    public int sourceValue;
    public BATTLE_ATTRIBUTE_TYPE sourceAttributeType;
    public BATTLE_ATTRIBUTE_TYPE tarAttributeType;
    public ATTRIBUTE_CHANGE_TYPE changeType; // has no effect
    public int targetValue;
    public int maxValue;
    [RowOf<SkillParamInfo>] public int paramID;
    public byte priority;

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_SET_ATTRIBUTETURN;
        data.body.setAttributeTurn ??= new();
        data.body.setAttributeTurn.sourceValue = 0;
        data.body.setAttributeTurn.targertValue = 0;
        // A saved layer of 0 would make doRoutine skip the conversion for layer index 0.
        data.body.setAttributeTurn.layer = SkillTemplate.NONE;
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        SkillTemplate.BODY.SetAttributeTurn applied = data.body.setAttributeTurn;
        var layer = (byte)skill.getLayerIndex();
        if (layer == applied.layer || getTargetValue(layer) is not { } value)
            return;

        // Has to run before the new layer is saved, because doLeave derives the value to revert
        // from the old one.
        doLeave(skill, data);
        applied.targertValue = (ushort)value;
        applied.layer = layer;
        unit.attribute.mergeAttrTurn(sourceAttributeType, sourceValue, tarAttributeType, value, maxValue, priority, isShift: false);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        // The saved value has only 16 bits, so the full one is derived from the layer again.
        SkillTemplate.BODY.SetAttributeTurn applied = data.body.setAttributeTurn;
        if (applied.layer != SkillTemplate.NONE && skill.getUnit(target) is { } unit && getTargetValue(applied.layer) is { } value)
            unit.attribute.revertAttrTurn(sourceAttributeType, sourceValue, tarAttributeType, value, maxValue, priority, isShift: false);
        // Makes a second call harmless, as it finds nothing to revert.
        applied.layer = SkillTemplate.NONE;
    }

    /// <summary>
    /// A row value of 3 and a targetValue of 200 give 600. Without the row the result is null, and
    /// callers then neither merge nor revert.
    /// </summary>
    private int? getTargetValue(int layer) => findParam(paramID)?.getValue(0, layer) * targetValue;
}
