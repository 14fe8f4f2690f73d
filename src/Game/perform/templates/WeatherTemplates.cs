using Engine;
using Engine.Stage;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Switches the scene's fog on or off.</summary>
[Record]
public partial class SetFogEnable : SkillTemplatePerform
{
    public bool enable;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => Mood.Lighting.Fog.IsOn = enable;
}

/// <summary>Flashes the map's light. All three parameters are in thousandths.</summary>
[Record]
public partial class PlayLightning : SkillTemplatePerform
{
    public int intensity;
    public int freq; // the number of flashes over the template's length
    public int atten; // the factor by which each flash is weaker than the one before

    public override void buildData(SkillTemplate data) => data.body.pulseStartTime = null;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) => data.body.pulseStartTime = World.Now;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (data.body.pulseStartTime is { } start && length > 0)
            setLight(skill, getMultiplier((float)(World.Now - start)));
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => setLight(skill, 1);

    private float getMultiplier(float seconds)
    {
        float flashes = freq * seconds / length;
        return 1 + intensity / 1000f * MathF.Abs(MathF.Sin(flashes * MathF.PI)) * MathF.Pow(atten / 1000f, flashes);
    }

    private static void setLight(Skill skill, float multiplier) =>
        skill.getBattle().perfromMapControl?.setLightIntensityMultiplier(multiplier);
}
