using brav.vrk.battle.logic.net.command;
using game.ui.uidata.raid;

namespace game.ui.uidata.transport;

// Which type, difficulty and floor are chosen.
public sealed partial class TransportUIData
{
    private byte m_selectedType = NONE;
    private byte m_selectedDifficulty = NONE;
    private uint m_selectFloor;

    public byte getSelectedDifficulty() => m_selectedDifficulty;

    public int getSelectFloor() => (int)m_selectFloor;

    internal static bool isOpen(TransportConditionDetailInfo floor) =>
        LocalPlayer.hero?.conditionControl.checkCondition(floor.condition) == true;

    /// <summary>Returns the floors of a difficulty, as many as the list can show.</summary>
    private static List<TransportConditionDetailInfo> floorsOf(byte difficulty) =>
        [.. conditions.getItem(difficulty)?.details.Take(TRANSPORT_FLOOR_CNT) ?? []];

    private static TransportConditionDetailInfo? getHighestFFInfo(byte difficulty) => floorsOf(difficulty).FindLast(isOpen);

    private void defaultSelect()
    {
        if (!isTeamMode && m_param.floor >= 1)
        {
            showChoice((byte)m_param.difficulty, m_param.floor);
        }
        else if (!isTeamMode)
        {
            onSelectTransportType(conditions.getPlayerHighestDifficulty(LocalPlayer.hero));
        }
        else if (room != null)
        {
            showChoice(room.instanceType, room.instanceID);
            if (isHidden)
                return; // Only a ranking has covered the screen. The owner's last choice may still be on its way to the server.
            var floor = room.instanceID >= 1 ? room.instanceID : (int)(getHighestFFInfo(room.instanceType)?.level ?? 1);
            RaidCommand.onChangeRoomData(room.roomID, room.instanceType, floor);
        }
    }

    /// <summary>A click on the selected type opens or closes the list of its difficulties, if it has one.</summary>
    private void onSelectTransportType(byte difficulty)
    {
        var type = conditions.getTransportTypeByDifficulty(difficulty);
        if (type == NONE)
            return;
        var hasChoices = m_difficulty.shown.Any(button => button.transportType == type && button.hasChoices);
        if (type == m_selectedType && hasChoices && !m_popup.isShown)
        {
            m_popup.show(conditions.getInfoListByType(type)!);
            return;
        }
        if (type != m_selectedType)
            selectDifficulty(difficulty);
        m_popup.hide();
    }

    private void selectDifficulty(byte difficulty)
    {
        if (getHighestFFInfo(difficulty) is not { } highest)
        {
            Toast.middle(TransportStringTable.NOFLOOR);
            return;
        }
        showDifficulty(difficulty);
        chooseFloor(highest.level);
    }

    private void onFloorSelected(int index)
    {
        var entry = m_floors[index];
        if (entry.floor == m_selectFloor && !CommandModule.getInstance().hasCommand<ChangeRoomDataCommand>())
            return; // Unless the room is about to change: the owner may be taking that back.
        if (entry.isLocked)
            Toast.low(entry.conditionText, ToastLength.Long);
        else
            chooseFloor(entry.floor);
    }

    private void chooseFloor(uint floor)
    {
        if (!isTeamMode)
            selectFloor(floor);
        else if (room != null && LocalPlayer.character!.challengeRoomControl.isRoomOwner())
            RaidCommand.onChangeRoomData(room.roomID, m_selectedDifficulty, (int)floor);
        else if (room != null)
            Toast.middle(TransportStringTable.ERROR_ROOMCHANGE);
    }

    /// <summary>Does nothing for a floor that isn't in the list.</summary>
    private void showChoice(byte difficulty, int floor)
    {
        if (!floorsOf(difficulty).Exists(entry => entry.level == floor))
            return;
        showDifficulty(difficulty);
        selectFloor((uint)floor);
    }

    private void selectFloor(uint floor)
    {
        m_selectFloor = floor;
        foreach (var entry in m_floors)
            entry.setSelected(entry.floor == floor);
    }

    private void showDifficulty(byte difficulty)
    {
        changeTransportType(difficulty);
        if (difficulty == m_selectedDifficulty)
            return;
        m_selectedDifficulty = difficulty;

        var hasDescription = !string.IsNullOrEmpty(
            conditions.getInfoListByType(m_selectedType)?[0].difficultyDes.getOriginalText());
        m_description.Node.Active = hasDescription && !isTeamMode;
        m_description.Text = conditions.getItem(difficulty)?.difficultyDes;

        var floors = floorsOf(difficulty);
        foreach (var (index, entry) in m_floors.Index())
            entry.setInfo(difficulty, floors.ElementAtOrDefault(index));
        m_emptyInfo.Active = floors.Count == 0;
        m_startActive = floors.Exists(isOpen);
        m_start.NormalColor = m_startActive ? m_startColor : UNSELECT;
    }

    private void changeTransportType(byte difficulty)
    {
        var type = conditions.getTransportTypeByDifficulty(difficulty);
        foreach (var button in m_difficulty.shown)
        {
            button.setSelected(button.transportType == type);
            if (button.transportType != type)
                continue;
            button.selectDifficulty(difficulty);
            m_selectedType = type;
        }
    }
}
