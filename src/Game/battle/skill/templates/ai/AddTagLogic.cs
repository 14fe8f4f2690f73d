namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Marks a unit with a tag, or adds a layer to it. A name like "rage-3" allows three layers.</summary>
[Record]
public partial class AddTagLogic : SkillTemplateLogic
{
    private const int ENDLESS = -1;

    public string name = "";
    public int duration = ENDLESS; // in milliseconds

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        bool result = unit.attribute.addTag(name, duration == ENDLESS ? ENDLESS : duration / FRAME);
        log(skill, data, unit, "add", name, result);
    }

    internal static void log(Skill skill, SkillTemplate data, BattleUnit unit, string verb, string name, bool result)
    {
        if (!skill.isLogged)
            return;
        string text = $"{verb} ai tag:{name} result:{result} info:{unit.attribute._findTag(name)?.ToString() ?? "null"}";
        skill.addLog(data, $"{unit} {text}");
        unit.addLog($"skill:{skill.handle} {text}");
    }
}
