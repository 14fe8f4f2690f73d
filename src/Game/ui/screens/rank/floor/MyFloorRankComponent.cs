using Engine;
using Engine.Widgets;

namespace game.ui.uidata.rank;

/// <param name="ranking">0 if the player is not in the list.</param>
/// <param name="level">The difficulty.</param>
public readonly record struct MyRankData(int ranking, byte level, int floor);

public sealed class MyFloorRankComponent(Node block, Action<int> onClickJump) : MyRankBlock(block, onClickJump)
{
    private readonly Label m_record_lbl = block.Need<Label>("MyRecord");

    public void setData(MyRankData data)
    {
        showRanking(data.ranking);
        m_record_lbl.Text = RankStringTable.getRecordCombinedName(data.level, data.floor);
    }
}
