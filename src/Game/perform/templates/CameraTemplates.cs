using brav.vrk.battle.perform.camera;
using brav.vrk.battle.perform.common;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that move the main camera for the player whose unit they run on.</summary>
public abstract class CameraClaimTemplate : SkillTemplatePerform
{
    public override void buildData(SkillTemplate data) => data.body.activeCameraHandle = null;

    /// <summary>
    /// Claims the camera on first use, which cancels the moves of earlier claims.
    /// Returns null if the unit isn't the local player's.
    /// </summary>
    protected static MainCameraController? claimCamera(SkillTemplate data, BattleUnit unit, out Handle claim)
    {
        claim = Handle.INVALID;
        if (unit.pgoControl?.shouldPerformCamera() != true
            || unit.getBattle().cameraGroupControl?.getMainCameraController() is not { } camera)
            return null;

        if (data.body.activeCameraHandle == null)
            camera.updateActiveHandle();
        claim = data.body.activeCameraHandle ??= camera.getActiveHandle();
        return camera;
    }
}

/// <summary>Moves the camera towards a unit while it runs.</summary>
[Record]
public partial class CameraTraceTarget : CameraClaimTemplate
{
    public int speed; // in thousandths

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (claimCamera(data, unit, out Handle claim) is { } camera)
            camera.customMove(claim, camera.LookAtPosition, unit.pgoControl!.getPosition2(), speed / 1000f);
    }
}

/// <summary>Moves the camera to a point, holds it there and moves it back.</summary>
[Record]
public partial class CameraViewPosition : CameraClaimTemplate
{
    public int x; // in thousandths
    public int z;
    public int moveTime;
    public int stayDuration;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        claimCamera(data, unit, out Handle claim)?.customMove(claim, new VInt2(x * VInt.EN3, z * VInt.EN3),
            (uint)moveTime, (uint)stayDuration);
}

/// <summary>Shakes the camera while it runs, if the unit is the local hero.</summary>
[Record]
public partial class SetCameraShakePerform : SkillTemplatePerform
{
    private const string IDLE = "Idle";

    public string shakeAnimName = "";

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit == skill.getBattle().playerControl.getLocalPlayerBattleUnit())
            play(skill.getBattle(), shakeAnimName);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (skill.getBattle().playerControl.getLocalPlayerBattleUnit() != null)
            play(skill.getBattle(), IDLE);
    }

    private static void play(Battle battle, string animation)
    {
        if (battle.cameraGroupControl?.isCamera(CameraType.Main) == true)
            battle.cameraGroupControl.getMainCameraController()?.PlayAnimation(animation);
    }
}
