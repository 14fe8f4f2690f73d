/*
 * Shows the list of players by floor, with the player's own record in a separate block. Initialize
 * builds the list and that block, whose jump callback scrolls the list; ShowImp then fills both
 * from the screen's arguments, treating a missing or wrongly typed argument as an empty list. A
 * click on a row selects that user and character for the base screen.
 */
using Engine.Widgets;
using game.ui.uidata.transport;

namespace game.ui.uidata.rank;

/// <summary>This server's players by their deepest floor. Opens with a list of <see cref="FloorRankData"/>, best first.</summary>
public sealed partial class FloorRankUIData : RankScreen
{
    private Label m_title_lbl;
    private EntryList<FloorRankData> m_rankingComponent;
    private MyFloorRankComponent m_myRankComponent;

    protected override void Initialize()
    {
        base.Initialize();
        m_title_lbl = Node.Need<Label>("RankInfo/Title_bg/Label");
        m_rankingComponent = new EntryList<FloorRankData>(
            Node.Need("RankInfo/Ranking"), row => new FloorRankItem(row, entry => selectUser(entry.userID, entry.charIndex)).setData);
        m_myRankComponent = new MyFloorRankComponent(Node.Need("RankInfo/MyRankInfo"), m_rankingComponent.moveTo);
    }

    protected override void ShowImp()
    {
        base.ShowImp();
        var ranking = args as List<FloorRankData> ?? [];
        m_title_lbl.Text = TransportStringTable.getFloorRankName();
        m_rankingComponent.setData(ranking);
        if (findMyRank(ranking) is { } mine)
            m_myRankComponent.setData(mine);
    }

    /// <summary>Returns the account's best place, or else the current character's unranked record.</summary>
    private static MyRankData? findMyRank(List<FloorRankData> ranking)
    {
        var center = GameDataCenter.getInstance();
        // Matches by account, not by character, and the list is best first, so the first hit is
        // the best place. With no account signed in the comparison is with null and nothing
        // matches.
        var index = ranking.FindIndex(entry => entry.userID == center.currentAccount?.userID);
        // An entry at index 4 gives place 5.
        if (index >= 0)
            return new MyRankData(index + 1, ranking[index].type, ranking[index].floor);
        if (center.currentCharacter?.charData is not { } character)
            return null;
        // Place 0 marks the record as unranked; the floor is the one for the highest difficulty
        // passed.
        var difficulty = character.getMaxPassedType();
        return new MyRankData(0, difficulty, character.getClampedMaxFloor(difficulty));
    }
}
