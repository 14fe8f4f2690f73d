using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.framesynchr.command;

public static partial class Cmd_Frame
{
    /// <summary>Starts the local player's departure. The hero itself only leaves with its leave action.</summary>
    public static class unitLeaveBattle
    {
        private static BattleModule module => BattleModule.getInstance();

        private static BattleUnit? localHero => module.getBattle()?.playerControl.getLocalPlayerBattleUnit();

        /// <param name="floor">One below the floor to go to.</param>
        public static void goNext(bool leaveTeam, int floor, int optionIndex)
        {
            if (localHero is not { } hero)
                return;
            update(hero);
            var current = hero.getBattle().floor;
            var isNext = current.isGuildBattle() || floor == current.currentFloor;
            var reason = hero.asHero().leaveReason = isNext ? LeaveReason.GO_NEXT : LeaveReason.TRANSMIT;
            module.createBattle(current.isGuildBattle()
                ? new GoNextGuildBattleCommand(floor, optionIndex, hero, leaveTeam, reason)
                : new GoNextLevelCommand(floor, optionIndex, hero, leaveTeam, reason));
        }

        /// <param name="leaveTeam">Not used: going home always leaves the team.</param>
        public static void goHome(bool leaveTeam)
        {
            if (localHero is not { } hero)
                return;
            update(hero);
            var reason = hero.asHero().leaveReason = LeaveReason.forGoingHome(hero);
            module.createBattle(new CreateHomeBattleCommand(hero.getBattle().floor.getHomeInfo(), reason));
        }

        /// <summary>Follows another player into a battle.</summary>
        /// <param name="leaveTeam">Not used: the server decides that.</param>
        public static void inviteBattle(bool leaveTeam, uint inviter, string serverInfo, string battleID) =>
            module.follow(battleID, (int)inviter, serverInfo, "follow");

        public static void createGuildBattle()
        {
            module.setState(BattleModule.STATE.CREATE);
            module.createBattle(new CreateGuildBattleCommand("GuildBattle"));
        }

        public static void backToSelectChar() => sendOwnLeave(LeaveKind.SelectCharacter, leaveTeam: true);

        public static void leaveGuildBattle() => sendOwnLeave(LeaveKind.GuildBattle, leaveTeam: false);

        /// <summary>
        /// Stores the tutorial steps that the hero has finished in the account, and saves them. Once the gains are booked, no record brings
        /// them back.
        /// </summary>
        public static void update(BattleUnit unit)
        {
            if (GameDataCenter.getInstance().currentAccount is not { } account)
                return;

            // Merged, because a hero on the novice floor starts without the account's flags.
            var mask = account.getTutorialFlagMask() | unit.asHero().tutorialControl.flagMask;
            if (mask == account.getTutorialFlagMask())
                return;
            account.storeTutorialFlagMask(mask);
            CommandModule.getInstance().addCommand(new SaveCustomDataCommand());
        }

        /// <summary>A pooled leave action with an empty body.</summary>
        public static ProtoC.Action getAction()
        {
            var action = ProtoC.Action.take(ActionType.AT_UNIT_LEAVE_BATTLE);
            action.body.unitLeaveBattle = new() { battleID = "", serverAddress = "", reason = "" };
            return action;
        }

        /// <summary>Sends the action, a frame later while playing alone. Recorded battles send nothing.</summary>
        public static void sendAction(ProtoC.Action action)
        {
            if (module.getBattle() is not { } battle || !battle.frame.isLive())
                ClassObjectPool<ProtoC.Action>.getInstance().release(action);
            else if (battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_MULTIPLE)
                FrameCommandUtils.sendAction(action);
            else
                DelaySendCommandModule.getInstance().addCommand(new DelaySendCommand(action, new DelayFrameCount(1), battle.id));
        }

        private static void sendOwnLeave(LeaveKind kind, bool leaveTeam)
        {
            if (module.getBattle() is not { } battle || GameDataCenter.getInstance().currentAccount is not { } account)
                return;
            var action = getAction();
            action.PlayerID = (uint)account.userID;
            var leave = action.body.unitLeaveBattle;
            (leave.battleID, leave.serverAddress, leave.battleType, leave.leaveTeam) = (battle.id, battle.serverIP, (byte)kind, leaveTeam);
            sendAction(action);
        }
    }
}
