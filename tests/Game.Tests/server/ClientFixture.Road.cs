using brav.core;
using brav.ui;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using game;
using game.ui.uidata;
using LocalServer.Game;
using static ProtoC;

// The main road, taken with the commands that the screens would queue.
public abstract partial class ClientFixture
{
    /// <summary>The hero stands in a battle, and the loading screen has gone.</summary>
    protected static bool isPlaying =>
        BattleModule.getInstance().getState() == BattleModule.STATE.BATTLE && account.isLogin && hero != null
        && CommonUIModule.getInstance().getUIData<LoadingUIData>() is not { shown: true };

    /// <summary>Counts the day's sign-in as made, so that its screen doesn't cover the camp.</summary>
    protected virtual bool skipsSignIn => true;

    /// <summary>Signs in, makes a character of that name if the account has none, and stands in the camp.</summary>
    /// <param name="withTutorial">False marks every tutorial step as done.</param>
    protected void enterCamp(string name = "ann", bool withTutorial = false, byte characterIndex = 0)
    {
        signIn(name);
        if (account.getCharacterList().Count == 0)
            run(new CreateCharacterCommand(new CharacterData { nickname = name }));
        run(new SelectCharacterCommand(characterIndex));
        if (!withTutorial)
            account.storeTutorialFlagMask(-1);
        if (skipsSignIn)
            server.Transact(markSignedIn);
        BattleModule.getInstance().createBattle(new CreateHomeBattleCommand(BattleReason.LOGIN));
        awaitArrival();
    }

    /// <summary>Ends at the choice of characters, or on the way into a floor that can be resumed.</summary>
    protected void signIn(string name = "ann")
    {
        beginSignIn(name);
        runUntil(() => !isBusy);
    }

    protected void beginSignIn(string name = "ann")
    {
        var commands = CommandModule.getInstance();
        commands.addCommand(new ConnectCommand(server.IP, server.Port));
        commands.addCommand(new DebugLoginCommand(name));
        commands.addCommand(new SelectWorldCommand(GameServer.WorldID, WorldLimits.MaxDifficulty, (byte)WorldLimits.MaxLevel));
    }

    /// <summary>Goes to a floor from wherever the hero stands.</summary>
    protected void goToFloor(int floor, DIFFICULTY_TYPE difficulty = DIFFICULTY_TYPE.DT_NORMAL, PlayMode mode = PlayMode.Alone)
    {
        var center = GameDataCenter.getInstance();
        (center.currentDifficulty, center.mode) = ((byte)difficulty, mode);
        travel(() => Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, floor - 1, optionIndex: -1));
    }

    protected void goHome() => travel(() => Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true));

    /// <summary>Does something that leads to another battle, and waits until the hero stands there.</summary>
    protected void travel(System.Action depart)
    {
        var before = battle;
        depart();
        runUntil(() => battle != before);
        awaitArrival();
    }

    protected void awaitArrival()
    {
        // A hero that returns to a battle it had left goes straight on to the next.
        do
        {
            runUntil(() => isPlaying && !hero.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, UNIT_ACTION_TYPE.UAT_LANDING));
            settle();
        }
        while (!isPlaying);
    }

    /// <summary>Takes the hero's life.</summary>
    protected void fall()
    {
        runUntil(() =>
        {
            hero.attribute.setHp(int.MaxValue / 2, hero, skill: null);
            return hero.isDead();
        });
        settle();
    }

    /// <summary>Has an action of the player happen, and waits for its frame.</summary>
    protected void act(ActionType type, ProtoC.Action.BODY body)
    {
        FrameCommandUtils.sendAction(new ProtoC.Action { type = (byte)type, body = body });
        settle();
    }

    private void markSignedIn()
    {
        foreach (var activity in ActivityRun.All(server, ACTIVITY_TYPE.AT_SIGN))
            new SignSheet(player.User, activity).Progress.lastSignTime = (uint)server.Clock.Now;
    }
}
