/*
 * Sends the choice of a world and, on success, copies the answer into the current account and
 * queues the next screen. Which screen that is depends on Cmd_Battle.g_lastBattleInfo; start
 * clears it before the request, so only a notice that comes in afterwards counts. A refusal raises
 * LoginFailedEvent and fails the command. TokenLoginCommand also uses queueNextScreen, to leave
 * the login screen after a reconnect.
 */
using brav.vrk.account;
using brav.vrk.battle.logic.command;
using brav.vrk.battle.logic.net.e;
using brav.vrk.battle.perform.command;
using game.scenes;
using sdk;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Enters a world, which gives the account its characters and its token.</summary>
public sealed class SelectWorldCommand(int worldID, byte topDifficult, byte topLevel) : SessionCommand
{
    protected override bool expectsRefusal(int code) => true;

    /// <summary>Resumes the battle that the server still holds for the player, or goes to the character screen.</summary>
    public static void queueNextScreen()
    {
        var commands = CommandModule.getInstance();
        // battleID is tried before battleIDLoading, and each goes with its own address. If both
        // are empty, or no notice has come, the character screen follows.
        switch (Cmd_Battle.g_lastBattleInfo)
        {
            case { battleID.Length: > 0 } last:
                commands.insertCommand(new LoadAutoSaveCommand(last.battleID, last.address, last.characterIndex));
                break;
            case { battleIDLoading.Length: > 0 } last:
                commands.insertCommand(new LoadAutoSaveCommand(last.battleIDLoading, last.addressLoading, last.characterIndex));
                break;
            default:
                commands.addCommand(new AsyncLoadSceneCommand(SelectCharScene.PATH));
                break;
        }
    }

    public override void start()
    {
        Cmd_Battle.g_lastBattleInfo = null;
        var roundTrip = RoundTrip.start();
        session.doSelectWorld(worldID);
        onAnswer<P_SC_SelectWorld_Ack>(ack =>
        {
            // Stands before the check of the code, so the delay is reported for a refused choice
            // too.
            CommandModule.getInstance().addCommand(ReportDelayDataUtils.EnterSelectRoleUIAck(roundTrip.half));
            if (ack.code == 0)
                enterWorld(ack.userData, ack.token);
            else
                LoginFailedEvent.raise(ack.code, ack.complain);
            finish(ack.code == 0);
        });
    }

    /// <summary>
    /// One character above level 1 or with an entry in maxFloorData is enough. An account without
    /// characters doesn't count as old.
    /// </summary>
    private static bool isOldUser(AccountUserData user) =>
        user.characterList.Exists(character => character.level > 1 || character.maxFloorData.Count > 0);

    private void enterWorld(AccountUserData user, string token)
    {
        var center = GameDataCenter.getInstance();
        var player = center.currentAccount ??= new Account();
        player.token = token;
        player.userData = user;
        // For the user that the account already holds, the characters and unlocks stay as they
        // are; only a different user replaces them.
        if (player.userID != user.userID)
        {
            player.userID = user.userID;
            player.setInfo(user.characterList);
            player.setUnlockedCharacters(user.unlockList);
        }

        // TokenLoginCommand selects this index again after a lost connection, so one from the
        // previous world must not survive.
        player.selectCharacterIndex = Account.NO_CHARACTER;
        player.selectWorldID = worldID;
        player.topDifficult = topDifficult;
        player.topLevel = topLevel;
        center.currentCharacter = null;
        SarvidoSdkManager.accountLogin();
        if (isOldUser(user))
            LebianSdk.Instance.downloadFullRes();

        queueNextScreen();
        CommandModule.getInstance().insertCommand(new ChangeRecordSelectCharacterIndexCommand());
    }
}
