/*
 * Creates, unlocks, selects and logs out characters, and asks which one to return to after a guild
 * battle. The commands send one request each and apply most changes once the server has accepted
 * it. Selection does the most: it makes the character current, copies the server's details into it
 * and queues the loads and the end of the sign-in. Logout takes this back by clearing the current
 * character and the remembered indices.
 */
using brav.setting;
using brav.vrk.account;
using brav.vrk.battle.logic.net.e;
using game.ui.uidata;
using sdk;

namespace brav.vrk.battle.logic.net.command;

/// <param name="charData">The slot in <c>characterID</c>, the name and the look.</param>
public sealed class CreateCharacterCommand(CharacterData charData) : SessionCommand
{
    public override void start()
    {
        session.doCreateCharacter(charData.characterID, charData.nickname, charData.preData);
        onAnswer<P_SC_CreateCharacter_Ack>(onCreated);
    }

    private void onCreated(P_SC_CreateCharacter_Ack ack)
    {
        var success = ack.code == 0;
        if (success)
        {
            if (session.hasExtensions)
                charData.wearStartingEquipment();
            // Comes after the starting equipment is put on, so the account is updated from the
            // complete character.
            account!.updateInfo(charData);
            SarvidoSdk.Instance.CreateRoleReport(SDKInterface.getCreateRoleReportData(charData));
            SarvidoSdkManager.reportCreateCharacter(charData);
        }

        // Raised for a refusal too, with charaterID 0, so a listener has to check success before
        // it uses the ID.
        EventModule.raise<CreateCharacterEvent>(e =>
        {
            e.code = ack.code;
            e.success = success;
            e.charaterID = success ? charData.characterID : 0;
        });
        finish(success);
    }
}

/// <summary>Buys a character slot.</summary>
public sealed class UnlockCharacterCommand(int index) : SessionCommand
{
    public override void start()
    {
        session.doUnlockCharacter(index);
        onAnswer<P_SC_UnlockCharSolt_Ack>(ack =>
        {
            if (ack.code == 0)
            {
                // The account keeps slots as bytes, so index has to lie between 0 and 255.
                account?.addUnlockedCharacters((byte)index);
                EventModule.raise<FinishEvent>();
            }
            finish(ack.code == 0);
        });
    }

    /// <summary>Raised on success only.</summary>
    public sealed class FinishEvent : EventBase;
}

/// <summary>Selects a character, and queues the loads that complete the sign-in.</summary>
public sealed class SelectCharacterCommand(ulong characterID) : SessionCommand
{
    public override void start()
    {
        // If the connection is lost before the answer, the new sign-in selects this character.
        account?.selectCharacterIndex = (int)characterID;
        session.doSelectCharacter(characterID);
        onAnswer<P_SC_SelectCharacter_Ack>(ack =>
        {
            // trySelect runs only for code 0, so a refusal leaves the current character alone.
            // Both kinds of failure end at the launcher.
            if (ack.code == 0 && trySelect(ack.detailData))
            {
                finish(true);
                return;
            }

            // The loading screen is up by now, and nothing would take it down again.
            fail("select character failed");
            GameCore.returnToLauncher(LoginStringTable.ServerLoginError_15);
        });
    }

    /// <summary>
    /// Returns false if the account has no character for the answered index. Nothing is queued or
    /// reported then, but the index and the current character have already been replaced.
    /// </summary>
    private static bool trySelect(CharacterDetailData detail)
    {
        var center = GameDataCenter.getInstance();
        // The server's answer decides, and overwrites the index that start set in advance.
        account!.selectCharacterIndex = (int)detail.characterID;
        center.currentCharacter = account.selectCharacter();
        if (character == null)
            return false;

        GameSetting.CharacterPref.refreshValue();
        center.currentNickName = detail.nickname;
        ProtoTypeCopy(detail, character.getCharDetailData());
        character.item.version = detail.itemVersion;
        character.challengeRoomControl.clearRoom();

        var commands = CommandModule.getInstance();
        // The later insert runs first: LoadCharacterInfoCommand, then LoginCompleteCommand. The
        // sign-in therefore completes after the loads, and the error log, added at the end,
        // follows.
        commands.insertCommand(new LoginCompleteCommand());
        if (ReportCommitter.getInstance().hasReport())
            commands.addCommand(new SendErrorLogCommand());
        commands.insertCommand(new LoadCharacterInfoCommand());
        SarvidoSdk.Instance.LoginReport(SDKInterface.getReportData(detail, hasRoleCTime: false));
        SarvidoSdkManager.reportLogin();
        return true;
    }
}

/// <summary>Logs the selected character out.</summary>
/// <param name="isClosing">The connection is closed next, so the answer doesn't matter and isn't awaited.</param>
public sealed class CharacterLogoutCommand(bool isClosing = false) : SessionCommand
{
    public override void start()
    {
        session.doCharacterLogout();
        character?.stopCounting();
        account?.growth.deinitGrowth();
        // When closing, the local state is cleared at once, as the answer might not arrive before
        // the connection ends.
        if (isClosing)
            onLoggedOut();
        else
            onAnswer<P_SC_CharacterLogOut_Ack>(onLogoutAck);
    }

    private void onLogoutAck(P_SC_CharacterLogOut_Ack ack)
    {
        // After a refusal the character stays current and its indices stay set.
        if (ack.code == 0)
            onLoggedOut();
        else
            finish(false);
    }

    private void onLoggedOut()
    {
        // Has to come before currentCharacter is cleared. After that character is null, and the
        // reset would be skipped silently.
        character?.item.version = 0;
        GameDataCenter.getInstance().currentCharacter = null;
        // A new sign-in selects the character remembered here, so a logged-out one must not stay.
        account?.selectCharacterIndex = Account.NO_CHARACTER;
        account?.recordCharacterIndex = Account.NO_CHARACTER;
        finish(true);
    }
}

/// <summary>Asks which character the player returns to after a guild battle.</summary>
public sealed class ChangeRecordSelectCharacterIndexCommand : SessionCommand
{
    /// <summary>
    /// Whatever the code, a refusal is an ordinary answer here: the command still succeeds, and the
    /// recorded index just keeps its value.
    /// </summary>
    protected override bool expectsRefusal(int code) => true;

    public override void start()
    {
        session.doChangeRecordSelectCharacter();
        onAnswer<P_SC_GetChangeIndex_Ack>(ack =>
        {
            if (ack.code == 0)
                account?.recordCharacterIndex = ack.charIndex;
            finish(true);
        });
    }
}
