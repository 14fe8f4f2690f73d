using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.room;
using game.ui.common;
using game.ui.uidata.raid;
using game.ui.uidata.transport;

namespace game.ui.uidata.team;

/// <summary>The room in which two players gather for a dungeon floor. The choice of floors opens beside it.</summary>
public sealed class TeamUIData() : RoomScreen(TEAM_SIZE)
{
    public const int TEAM_SIZE = ChallengeRoomControl.NORMAL_PLAYER_COUNT;

    /// <summary>Held from the opening until the request that brings the room has ended.</summary>
    private RequestLock m_entry;

    /// <summary>Held from the press until the server has taken the floor that the owner may have tapped just before.</summary>
    private RequestLock m_start;

    public enum SOURCE
    {
        NONE,
        TRANSPORT,
        EXIT,
    }

    /// <summary>The argument that the screen is opened with.</summary>
    public readonly record struct Param(SOURCE source, Handle handle);

    protected override void Initialize()
    {
        base.Initialize();
        m_entry = new RequestLock(isHeld =>
        {
            if (!isHeld && shown && !roomPanel.isShown)
                onCreationFailed();
        });
        m_start = new RequestLock(isHeld =>
        {
            if (!isHeld && shown)
                base.onOwnerStart();
        });
    }

    protected override void ShowImp()
    {
        base.ShowImp();
        if (rooms.hasRoom())
        {
            updateRoomInfo(); // It may have changed while a ranking covered the screen.
            return;
        }
        roomPanel.hide();
        showRoles();
        m_entry.hold();
    }

    protected override void enterRoom()
    {
        base.enterRoom();
        UIModule.getInstance().withdraw(UIPaths.TRANSPORT); // The player may have joined from the camp's exit, which has it open too.
        UIModule.getInstance().open(
            UIPaths.TRANSPORT, new TransportUIData.Param(TransportUIData.MODE.Team, difficulty: -1, floor: -1));
    }

    protected override void updateRoomInfo()
    {
        base.updateRoomInfo();
        roomPanel.hideFriend();
    }

    protected override void onRoomLeft() => closeUI();

    protected override void closeUI()
    {
        UIModule.getInstance().withdraw(UIPaths.TRANSPORT);
        base.closeUI();
    }

    protected override LangText? describeJoinRefusal(int code) => code switch
    {
        1 or 4 => RoomStringTable.JoinRoomFail,
        2 => RoomStringTable.RoomIsFull,
        _ => null,
    };

    protected override void onOwnerStart() => m_start.hold();

    protected override void checkEnterBattle()
    {
        if (UIModule.getInstance().getUIData<TransportUIData>() is not { } transport)
            return;
        var floor = (uint)transport.getSelectFloor();
        if (checkPassCondition(transport.getSelectedDifficulty(), floor))
            startBattle();
        else
            Toast.middle(RoomStringTable.SomeoneFailedUnlockTheLayer);
    }

    /// <summary>Only the account's top difficulty requires every member to have unlocked the floor.</summary>
    private static bool checkPassCondition(byte difficulty, uint floor)
    {
        if (floor == 0)
            return false;
        if (!BattleUIUtils.checkIsTopDifficult(difficulty))
            return true;
        var floors = TransportConditionInfoReader.getInstance().getItem(difficulty)?.details ?? [];
        var entrances = floors.FindAll(detail => detail.level == floor);
        return rooms.getRoomDetailData()!.charList.TrueForAll(member =>
            entrances.Exists(entrance => meets(member.charData, entrance.condition)));
    }

    /// <summary>Entrances that need neither a floor nor a level name the boss that has to be beaten.</summary>
    private static bool meets(CharacterDataDetail member, ConditionDetail condition) => !condition.validate
        || (DRAWING_CONDITION_TYPE)condition.conditionType switch
        {
            DRAWING_CONDITION_TYPE.DCT_REACH_FLOOR => member.maxFloorData.Exists(best => best.floor >= condition.conditionValue),
            DRAWING_CONDITION_TYPE.DCT_LEVEL => member.level >= condition.conditionValue,
            _ => member.killBossList.Contains(condition.conditionValue),
        };

    /// <summary>Without a room the screen has no button to leave it.</summary>
    private void onCreationFailed()
    {
        Toast.middle(RoomStringTable.CreateRoomFail);
        closeUI();
    }
}
