/*
 * Runs session commands from the camp, which the constructor enters before a test begins. Commands
 * given to run are judged by what they leave behind: the account's values, the last toast, or the
 * battle and its frame mode. Messages that the server wouldn't send at that moment go through
 * receive, which hands them straight to the session's parser. Several tests keep a reference to
 * the battle and compare it later to tell a reload from a battle that simply went on.
 */
using brav.core;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;
using game;
using lumo.pyxo;
using static brav.vrk.account.Account;
using static ProtoC;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace Game.Tests.net.session;

/// <summary>The session's commands when the server refuses, doesn't answer or sends something unexpected.</summary>
public sealed class SessionCommandTests : ClientFixture
{
    public SessionCommandTests() => enterCamp();

    [Fact]
    public void Custom_values_reach_the_server_although_a_save_was_cut_off()
    {
        // The 300 entries are saved once and then removed, so the second save has to carry many
        // removals together with the two new values.
        for (var i = 0; i < 300; i++)
            account.setCustomValue($"old.{i}", "x", delayUpdateDB: true);
        run(new SaveCustomDataCommand());
        for (var i = 0; i < 300; i++)
            account.removeCustomValue($"old.{i}", delayUpdateDB: true);
        account.setCustomValue("note", """{"uuid":"","text":"a"}""", delayUpdateDB: true);
        account.setCustomValue("cut", "b", delayUpdateDB: true);
        // Puts the entry into the state that an interrupted save leaves behind. The next save must
        // still send it.
        account.findCustomValue("cut", autoAdd: false)!.state = DATA_STATE.DT_SAVING;

        run(new SaveCustomDataCommand());
        // Loading after the save makes the checks below see what the server kept and not just the
        // local changes.
        run(new LoadCustomDataCommand());
        Assert.Empty(account.getCustomValue("old"));
        Assert.Equal(["b"], account.getCustomValue("cut"));
        // The note went in with an empty uuid and must come back with one filled in.
        Assert.Matches("""^{"uuid":".+","text":"a"}$""", account.getCustomValue("note").Single());
    }

    [Fact]
    public void A_refusal_is_reported_once_unless_nothing_has_failed()
    {
        run(new DropItemCommand(new(hero.equip.equips.present().First()), count: 2));
        Assert.Equal("操作失败", lastToast);
        run(new AddFriendCommand("nobody"));
        Assert.Equal(CommonStringTable.HasNoPlayerOfThisNickName, lastToast);
        // This command must raise no toast, so lastToast still holds the text of the friend
        // request. That text differs from the general failure message, which is why the order of
        // these steps matters.
        run(new MoveItemCommand((byte)BAG_TYPE.BT_BAG, 0, 9, (byte)BAG_TYPE.BT_BAG, 0, 10));
        Assert.Equal(CommonStringTable.HasNoPlayerOfThisNickName, lastToast);
        run(new ChangeRoomPasswordCommand("lamp"));
        Assert.Equal("操作失败", lastToast);
    }

    [Fact]
    public void A_floor_that_does_not_exist_leaves_the_player_where_they_are()
    {
        var camp = battle;
        GameDataCenter.getInstance().currentDifficulty = (byte)DIFFICULTY_TYPE.DT_NORMAL;
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, floor: 500, optionIndex: -1);
        settle();
        // The same battle object shows that nothing was reloaded. The trip to floor 1 afterwards
        // proves that the player isn't stuck.
        Assert.Equal((camp, true, false), (battle, isPlaying, hero.isLeaving()));
        goToFloor(1);
    }

    [Fact]
    public void An_action_sent_during_the_switch_to_local_frames_is_not_lost()
    {
        goToFloor(1);
        // BattleIdleCommand marks the moment of the switch. Acting earlier or later would miss the
        // case under test.
        runUntil(() => CommandModule.getInstance().getCurrentCommand() is BattleIdleCommand);
        act(ActionType.AT_CHANGE_DEMANDQUALITY, new() { changeDemandQuality = new() { demandQuality = 4 } });
        Assert.Equal((FM_SINGLE, 4), (battle.frame.getFrameMode(), hero.getControl<UnitTeamControl>()!.quality));
    }

    [Fact]
    public void A_second_request_for_multiplayer_frames_changes_nothing()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FM_SINGLE);
        // The first command is only queued, so the second is asked for before the first has had
        // its effect.
        CommandModule.getInstance().addCommand(new BattleBeckonCommand(battle));
        run(new BattleBeckonCommand(battle));
        var frame = battle.frame.currentFrame;
        // A frame number that still rises shows that the second request didn't stall the battle.
        runUntil(() => battle.frame.currentFrame > frame);
        Assert.Equal(FM_MULTIPLE, battle.frame.getFrameMode());
    }

    [Fact]
    public void A_desynchronised_battle_is_loaded_again()
    {
        goToFloor(1);
        var before = battle;
        before.playerControl.playerList.Clear(); // so that this client isn't the reference for the check
        receive(new P_BC_CheckFrame_Ntf());
        awaitArrival();
        // A new object with the old id means that the same battle was loaded again.
        Assert.NotSame(before, battle);
        Assert.Equal(before.id, battle.id);
    }

    [Fact]
    public void An_unexpected_message_changes_nothing()
    {
        receive(new P_SC_QueryUploadFile_Ack());
        settle();
        Assert.True(isPlaying);
    }

    /// <summary>
    /// Packs the notice under the id that belongs to its type and passes it to the parser without
    /// the network. The parser has to accept it, even when nobody expects the message.
    /// </summary>
    private static void receive<T>(T notice) where T : Packable
    {
        var message = new Message().ID(MessageID<T>.value);
        notice.dump(message);
        Assert.True(session.parseMessage(message));
    }
}
