using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <summary>A row of the all-rank screen's floor ranking.</summary>
public class ShengYuanRankItem : RankRow
{
    private readonly Label m_map_lbl;
    private FloorRankData m_rankData;

    /// <param name="onClick">Gets the user id and the character index.</param>
    public ShengYuanRankItem(Node row, Action<int, int>? onClick = null) : base(row)
    {
        m_map_lbl = row.Need<Label>("MapName");
        if (onClick != null)
            row.OnClick("", () => onClick(m_rankData!.userID, m_rankData.charIndex));
    }

    public void setData(int ranking, FloorRankData entry)
    {
        m_rankData = entry;
        showPlayer(ranking, entry.nickname, entry.card);
        showRecord(entry.type, entry.floor);
    }

    /// <summary>Shows the current character as unranked.</summary>
    public void showOwnRecord()
    {
        if (LocalPlayer.character?.charData is not { } character)
            return;
        showPlayer(RankPlace.UNRANKED, character.nickname, card: 0);
        var difficulty = character.getMaxPassedType();
        var floor = character.getClampedMaxFloor(difficulty);
        if (floor == 0)
            m_map_lbl.Text = NO_VALUE;
        else
            showRecord(difficulty, floor);
    }

    protected void showRecord(byte difficulty, int floor) =>
        m_map_lbl.Text = RankStringTable.getRecordCombinedName(difficulty, floor);
}

public sealed class ShengYuanRankServerItem(Node row) : ShengYuanRankItem(row)
{
    private readonly Label m_server_lbl = row.Need<Label>("server");
    private readonly Label m_serverName = row.Need<Label>("serverName");

    public void setData(int ranking, GlobalFloorRankData entry)
    {
        showPlayer(ranking, entry.nickname, entry.card);
        showRecord(entry.type, entry.floor);
        m_server_lbl.setNumber(entry.areaID);
        m_serverName.Text = AllRankUIData.serverNameMapping(Enum.GetName((SERVER_INDEX)entry.areaID));
    }
}
