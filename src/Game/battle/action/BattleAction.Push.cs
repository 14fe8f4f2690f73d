/*
 * Moves units by force and plays the matching animations. A push counts consecutive hits at its
 * start, moves the unit through its collider while the push time lasts, and clears direction and
 * animation at its stop. A fall turns the unit to its target, slides it there near the end if it
 * was expected, and then takes it off the map, with a result that depends on the kind of unit. A
 * landing waits before it shows its animation. Steps find their unit through getUnit and do
 * nothing if it has left.
 */
using brav.vrk.battle.logic.net.command;

public static partial class ProtoC
{
    // Actions that move a unit by force: a push, a fall into another unit, and the landing in a battle.
    public partial class BattleAction
    {
        public const int LANDING_WAITTIME = 2500; // milliseconds
        private const uint ABNORMAL_SPAN = 45; // pushes within this many frames count as consecutive
        private const int FALL_PRIORITY = 101;
        private const int FALL_AFTERTIME = 500; // how long the animation continues, in milliseconds
        private static readonly VInt FALL_SPEED = 8;

        /// <summary>How long a unit can't act after a push, in milliseconds.</summary>
        public static int getTotalTime_Repel(BattleUnit owner) =>
            (int)owner.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.RIGID_TIME);

        private void doStart_Repel()
        {
            if (getUnit() is not { } unit)
                return;

            AttributeControl attribute = unit.attribute;
            uint now = m_battle.frame.currentFrame;
            // The count grows only if fewer than 45 frames have passed since the last push, and
            // otherwise starts again at 1. After a push in frame 100, one in frame 144 adds to the
            // count, while one in frame 145 resets it.
            attribute.abnormalTimes = now - attribute.lastAbnormalFrame < ABNORMAL_SPAN ? (byte)(attribute.abnormalTimes + 1) : (byte)1;
            // Written after the comparison above, which needs the previous frame. Each push moves
            // the window on, so a long series counts on as long as no single gap reaches the span.
            attribute.lastAbnormalFrame = now;
            addAnimation(getHitAnimation());
        }

        /// <summary>Pushes the unit, even if the hit has killed it. It then stays where the push ended.</summary>
        private void doRoutine_Repel(BODY.Repel push)
        {
            if (getUnit() is not { } unit)
                return;

            int elapsed = getTime();
            // The frame at exactly push.time still moves the unit. With a time of 200, a frame at
            // 200 pushes and one at 201 does not.
            if (elapsed > push.time)
            {
                if (isLogged)
                    addBothLogs(unit, "skip repel move because time:{0} > config:{1}", elapsed, push.time);
                // A monster killed by the push gives up its place on the map once the push time is
                // over. Other units merely stop being moved.
                if ((UNIT_ACTION_TYPE)type == UNIT_ACTION_TYPE.UAT_REPEL_DEAD && unit.isMonster())
                    leaveMap(unit);
                return;
            }

            LocationControl location = unit.location;
            VInt3 from = location.position;
            VInt speed = push.speed * VInt.EN3;
            unit.collider.param.maxDistance = ENDLESS;
            bool moved = unit.collider.move(frameLength, push.dir, speed, unit.collider.param);
            if (push.synchroForward)
            {
                // The unit faces against the push, towards the side it came from. Clearing the
                // move direction drops any earlier walking direction.
                location.forward = -push.dir;
                location.moveDirection = VInt3.zero;
            }
            if (isLogged)
                logPush(unit, speed, from, moved);
        }

        private void doStop_Repel()
        {
            if (getUnit() is not { } unit)
                return;
            // Without this the unit would keep the direction it had when the push ended.
            unit.location.moveDirection = VInt3.zero;
            removeAnimation(getHitAnimation());
        }

        /// <summary>
        /// Start and stop both choose through this method, so the animation removed is the one that
        /// was added, provided animationType stays the same in between.
        /// </summary>
        private AnimationPlayParam getHitAnimation() =>
            body.repel.animationType == 0 ? AnimationPlayParam.Hit : AnimationPlayParam.Hit2;

        /// <summary>
        /// The caller checks isLogged first, so these strings are not built in battles without a
        /// log.
        /// </summary>
        private static void logPush(BattleUnit unit, VInt speed, VInt3 from, bool moved)
        {
            unit.addLog("repel move :forward:{0},speed:{1},oldPos:{2},newPos:{3},wishMove{4}",
                unit.location.forward.ToString(), speed.ToString(), from.ToString(), unit.location.position.ToString(), moved);
            if (!moved)
                unit.addLog("repel move failed,{0}", $"show collide info:{string.Concat(unit.collider.collides.ConvertAll(hit => $"\n{hit}"))}");
        }

        private void doStart_FallDown()
        {
            // Without a target there is no direction to turn to, so the animation is left out too.
            if (getUnit() is not { } unit || m_battle.unitPool.findActiveObject(body.fallDown.target) is not { } target)
                return;
            unit.location.forward = unit.location.getDirectionTo(target.location.position);
            // The animation outlasts the fall by FALL_AFTERTIME: a fall of 1000 milliseconds plays
            // for 1500.
            unit.animation?.addAnimation(
                body.fallDown.isExpected != 0 ? "Jump03" : "Jump04", FALL_PRIORITY, VInt.One, body.fallDown.time + FALL_AFTERTIME, AnimationPlayParam.SPECIAL);
        }

        /// <summary>At the end of an expected fall, the unit slides into the target.</summary>
        private void doRoutine_FallDown(int deltaTime)
        {
            // Nothing moves until the time left is down to falldown_start_time. If that were 300,
            // the slide would begin with 300 left. An unexpected fall never slides.
            if (body.fallDown.isExpected == 0 || getLeftTime() > GlobalConfigReader.getInstance().falldown_start_time
                || getUnit() is not { } unit || m_battle.unitPool.findActiveObject(body.fallDown.target) is not { } target)
                return;
            LocationControl location = unit.location;
            location.setPosition(LocationControl.getClosePosition(deltaTime, location.position, target.location.position, FALL_SPEED));
        }

        private void doStop_FallDown()
        {
            if (getUnit() is not { } unit)
                return;

            bool isOwn = isLocalHero(unit); // a unit that has left the map is no longer found
            unit.location.leaveMap();
            switch ((UNIT_TYPE)unit.type)
            {
                // In a replay or validation isOwn is false, so a hero falls through to the next
                // case and neither the game data nor the command queue is touched.
                case UNIT_TYPE.HT_HERO when isOwn:
                    goToFirstFloor();
                    break;
                case UNIT_TYPE.HT_HERO:
                    break; // the hero's own client continues from here
                default:
                    // A unit that is not a hero dies from the fall, with its own handle passed
                    // along.
                    unit.action.forceDead(0, unit.handle);
                    break;
            }
        }

        private static void goToFirstFloor()
        {
            GameDataCenter data = GameDataCenter.getInstance();
            // Floor and difficulty are set before the commands are queued, so they are in place
            // whenever the commands run.
            data.startFloor = 1;
            data.currentDifficulty = 0;
            CommandModule.getInstance().addCommand(new GetWebConfigCommand());
            CommandModule.getInstance().addCommand(new GoNextFrameAction(0));
        }

        private void doRoutine_Landing()
        {
            // startLanding makes the animation start once: frames before 2500 milliseconds do
            // nothing, the first one from then on adds it and sets the mark, and later ones return
            // here.
            if (getTime() < LANDING_WAITTIME || body.landing.startLanding != 0)
                return;
            addAnimation(AnimationPlayParam.Drop);
            body.landing.startLanding = 1;
        }

        private void doStop_Landing()
        {
            // A landing stopped during the wait has startLanding at 0 and no animation to remove.
            if (body.landing.startLanding != 0)
                removeAnimation(AnimationPlayParam.Drop);
        }

        private static void leaveMap(BattleUnit unit)
        {
            // doRoutine_Repel calls this in each frame after the push time, so a unit that no
            // longer has a cell must be passed over.
            if (unit.location.getCell() != null)
                unit.location.leaveMap();
        }

        /// <summary>Whether this is the local player's hero in a live battle, not in a replay.</summary>
        private bool isLocalHero(BattleUnit unit) =>
            m_battle.frame.getFrameMode() is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE)
            && m_battle.playerControl.getLocalPlayerBattleUnit() == unit;
    }
}
