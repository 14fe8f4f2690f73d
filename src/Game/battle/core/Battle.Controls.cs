/*
 * Gives typed access to the battle's controls and passes on debug console lines. Each property
 * looks its control up by type through getControl when it is read, so nothing is cached here.
 * sendDebugCommand uses playerControl to name the local player, then either parses the line at
 * once or wraps it in an action for FrameCommandUtils.
 */
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.input;
using brav.vrk.battle.perform.skill;

public static partial class ProtoC
{
    // The presentation controls are null in the validator.
    public partial class Battle
    {
        /// <summary>
        /// The exclamation mark only silences the compiler's null warning. If the control is
        /// missing, the property still returns null and the caller fails on first use.
        /// </summary>
        public BattleLogControl log => getControl<BattleLogControl>()!;

        public NetLogControl netlog => getControl<NetLogControl>()!;

        public ValidateControl validate => getControl<ValidateControl>()!;

        public BattleAttentionControl battleAttentionControl => getControl<BattleAttentionControl>()!;

        public BattleConditionCheckControl conditionCheckControl => getControl<BattleConditionCheckControl>()!;

        public CallBoardControl callBoardControl => getControl<CallBoardControl>()!;

        public FloorPassControl floorPassControl => getControl<FloorPassControl>()!;

        public MapControl mapControl => getControl<MapControl>()!;

        public UDPControl udp => getControl<UDPControl>()!;

        public ActivityBattleScoreControl activityBattleScoreBattleControl => getControl<ActivityBattleScoreControl>()!;

        public CameraGroupControl cameraGroupControl => getControl<CameraGroupControl>()!;

        /// <summary>
        /// Nullable, unlike most of its neighbours, so callers have to check it before use.
        /// </summary>
        public Perform_ParticleControl? perform_particleControl => getControl<Perform_ParticleControl>();

        public Perform_ResourceControl resourceControl => getControl<Perform_ResourceControl>()!;

        public Perform_SkillEffectControl? skillEffectControl => getControl<Perform_SkillEffectControl>();

        public Perform_TeamVoiceControl? teamVoiceControl => getControl<Perform_TeamVoiceControl>();

        public InputCommandBuilder inputCommandBuilder => getControl<InputCommandBuilder>()!;

        public Perform_RandomMapControl? perfromMapControl => getControl<Perform_RandomMapControl>();

        public SkillPrepareControl skillPrepare => getControl<SkillPrepareControl>()!;

        public SceneObjectResourcePoolControl resourcePoolControl => getControl<SceneObjectResourcePoolControl>()!;

        /// <summary>Sends a debug console line as an action, so that it runs on every peer. In a replay it runs at once.</summary>
        public void sendDebugCommand(string command)
        {
            // The mode is read from the module's current battle, which may be null; the command is
            // then sent as an action.
            Battle? current = BattleModule.getInstance().getBattle();
            if (current?.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_REPLAY)
            {
                // The lookup may find no player, and null is then passed on to the parser.
                BattlePlayer? player = playerControl.getPlayerDataByPlayerId(playerControl.localCharacterId);
                Debug_Command.getInstance().parseCommand(current, player, command);
                return;
            }

            var action = Action.take(ActionType.AT_DEBUG_COMMAND);
            // An existing command object in the body is reused, so both of its fields must be
            // assigned below, or old values would be sent.
            action.body.debugCommand ??= new();
            action.body.debugCommand.playerID = (uint)playerControl.localCharacterId;
            action.body.debugCommand.command = command;
            FrameCommandUtils.sendAction(action);
        }
    }
}
