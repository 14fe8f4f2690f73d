/*
 * Changes things that the whole scene shares: the fog, a tint over the screen, the camera's
 * distance and the music. The fog change runs over time: doEnter records the present fog,
 * doRoutine applies the share of the length that has passed, and doLeave applies the full change.
 * The other templates act once, on entry. Fog and tint check shouldSaveDB first, while camera
 * distance and music apply whatever the unit.
 */
using brav.audio;
using brav.setting;
using brav.vrk.battle.logic.skill.templates;
using Engine.Graphics;
using Engine.Stage;
using game.ui.uidata.battle;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Changes the fog over the template's length, if the unit is the local hero. The change lasts until the next floor.</summary>
[Record]
public partial class ChangeFogSetting : SkillTemplatePerform
{
    /// <summary>How thick the fog gets, in thousandths.</summary>
    public int range;

    public TemplateColor color = new();

    public override void buildData(SkillTemplate data) => (data.body.changeFogSetting ??= new()).totaTime = 0;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (findState(data, unit) is not { } state)
            return;
        Fog fog = Mood.Lighting.Fog;
        state.totaTime = 0;
        state.startColor = fog.Color;
        state.startValue = fog.Mode == FogMode.Linear ? fog.Start : fog.Density;
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (findState(data, unit) is not { } state)
            return;
        state.totaTime += deltaTime;
        // With a length of 2000, a total of 500 gives 0.25. The comparison comes first so that a
        // length of 0 gives 1 and is never divided by; the cast prevents integer division.
        apply(state, state.totaTime >= length ? 1 : (float)state.totaTime / length);
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // Reaches the full change even if the template ends before its length has passed.
        if (findState(data, unit) is { } state)
            apply(state, 1);
    }

    /// <summary>
    /// Null tells the callers to leave the fog alone.
    /// </summary>
    private static ChangeFogSettingData? findState(SkillTemplate data, BattleUnit unit) => unit.shouldSaveDB() ? data.body.changeFogSetting : null;

    private void apply(ChangeFogSettingData state, float t)
    {
        // A reference, so that the assignments below change the scene's fog and not a copy.
        ref Fog fog = ref Mood.Lighting.Fog;
        float thickness = Thousandths.toFloat(range);
        fog.Color = Color.Lerp(state.startColor, color.toColor(), t);
        if (fog.Mode != FogMode.Linear)
        {
            fog.Density = thickness * t;
            return;
        }
        float[] initial = FogSetting.Instance.fogInitValue;
        // Thicker fog starts nearer. If the initial start is 30, a range of 250 leads to 2 * 30 *
        // 0.75 = 45, 500 to 30 itself, and 1000 or more to 0.
        fog.Start = float.Lerp(state.startValue, 2 * initial[0] * Math.Clamp(1 - thickness, 0, 1), t);
        // The fog's depth stays at initial[1]; only its start moves, and the end goes with it.
        fog.End = fog.Start + initial[1];
    }
}

/// <summary>Tints the screen for a while, if the unit is the local hero.</summary>
[Record]
public partial class ChangeScreenMaskColor : SkillTemplatePerform
{
    public TemplateColor color = new();
    public int fadeInTime; // stored, but not used
    public int duration; // milliseconds
    public int fadeOutTime; // stored, but not used

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // If the battle screen isn't shown at this moment, the tint is dropped, not postponed.
        if (unit.shouldSaveDB() && UIModule.getInstance().getUIData<BattleUIdata>() is { shown: true } screen)
            screen.getScreenWarning().play(Thousandths.toFloat(duration), color.toColor());
    }
}

/// <summary>Moves the battle camera further away, in thousandths of a unit.</summary>
[Record]
public partial class CameraDistance : SkillTemplateLogic
{
    public int distance;

    /// <summary>
    /// Replaces the manual distance and doesn't add to it, so the template that ran last decides:
    /// 4500 gives 4.5.
    /// </summary>
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.getBattle().cameraGroupControl.manual_distance = Thousandths.toFloat(distance);
}

[Record]
public partial class PlayBgm : SkillTemplatePerform
{
    public string assetPath = "";

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        BgmModule.getInstance().play(assetPath);
        // The base still has to run, and its result goes back to the caller unchanged.
        return base.doEnter(skill, data);
    }
}
