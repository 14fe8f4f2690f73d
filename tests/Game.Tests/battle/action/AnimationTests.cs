/*
 * Tests which animation a unit shows when several requests compete, and how requests end. Requests
 * are added and removed by their AnimationPlayParam, and the control works out currentInfo from
 * those that remain. The stance is worked out during a step, so tests step after changing it.
 */
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.action;

public class AnimationTests : ActionFixture
{
    private AnimationControl animation => hero.animation!;

    private string? shown => animation.currentInfo.layerStates[0];

    [Fact]
    public void The_newest_request_of_the_highest_priority_is_shown()
    {
        animation.addAnimation(0, AnimationPlayParam.Hit);
        animation.addAnimation(0, AnimationPlayParam.Hit2);
        animation.addAnimation(0, AnimationPlayParam.Run_L);
        Assert.Equal("DeadFly", shown);

        // DeadFly belongs to Hit2, the newer of the two hits. Run_L was added last but has a lower
        // priority, so it shows only once both hits are gone.
        animation.removeAnimation(0, AnimationPlayParam.Hit);
        Assert.Equal("DeadFly", shown);
        animation.removeAnimation(0, AnimationPlayParam.Hit2);
        Assert.Equal("Run", shown);
    }

    [Fact]
    public void An_interrupted_skill_animation_does_not_resume()
    {
        animation.addAnimation("Slash", 5, VInt.One, length: 0, AnimationPlayParam.SPECIAL);
        animation.addAnimation(0, AnimationPlayParam.Hit);
        animation.removeAnimation(0, AnimationPlayParam.Hit);

        // The first layer falls back to Idle instead of Slash, while the second still names Slash.
        Assert.Equal(["Idle", "Slash"], animation.currentInfo.layerStates);
    }

    [Fact]
    public void A_timed_request_ends_on_time_also_after_a_load()
    {
        animation.addAnimation("Slash", 5, 2, 2 * LOGIC_FRAME, AnimationPlayParam.SPECIAL);
        step();
        Battle loaded = load(save(battle));
        AnimationPlayInfo copy = loaded.unitPool.findActiveObject(hero.handle)!.animation!.currentInfo;
        Assert.Equal("Slash", shown);
        // The two objects belong to different battles, so == compares their contents.
        Assert.True(copy == animation.currentInfo);

        // Only the loaded battle takes the second of the two frames. Its request ends there, and
        // the infos differ because the first battle still shows Slash.
        step(loaded);

        Assert.Equal(("Idle", VInt.One, loaded.getTime()), (copy.layerStates[0], copy.speed, copy.layerStartTime[0]));
        Assert.True(copy != animation.currentInfo);
    }

    [Fact]
    public void A_forced_stance_overrides_the_stance_of_the_weapon()
    {
        Put(new AnimationBlendInfo { id = 1, mainWeapon = (byte)EQUIP_TYPE.ET_COUNT, blendParam = 4 });
        animation.setForceBlendParam(9);
        step();
        Assert.Equal(9, animation.currentInfo.blendInfo.getBlendParam());

        animation.clearForceBlendParam();
        step();
        // With the forced value cleared, the 4 from the table row applies again.
        Assert.Equal(4, animation.currentInfo.blendInfo.getBlendParam());
    }
}
