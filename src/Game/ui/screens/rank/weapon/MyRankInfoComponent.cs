using Engine;
using Engine.Widgets;
using game.ui.uidata.wujin;

namespace game.ui.uidata.rank;

/// <param name="ranking">0 if the player is not in the list.</param>
/// <param name="usedTime">In seconds.</param>
public readonly record struct MyRankInfoData(int ranking, int checkPoint, byte subItem, int usedTime);

public sealed class MyRankInfoComponent(Node block, Action<int> onClickJump) : MyRankBlock(block, onClickJump)
{
    private readonly Label m_level = block.Need<Label>("MyLevel");
    private readonly Label m_time = block.Need<Label>("Time");

    public void show(MyRankInfoData data)
    {
        m_level.Text = WuJinUIStringTable.getLevelCombinedName((uint)data.checkPoint, data.subItem);
        m_time.Text = time.getTimeStr((uint)data.usedTime);
        showRanking(data.ranking, RankingComponent.RANKING_MAX_COUNT);
    }

    /// <summary>Shows how many checkpoints the player has passed with a type of weapon.</summary>
    public void showPassLevel(int ranking, byte weaponType)
    {
        if (LocalPlayer.account is not { } account)
            return;
        m_level.setFormat(RankStringTable.checkPoint.getText(), account.wujinControl.getPassLevelByWeaponType(weaponType));
        m_time.Text = "";
        showRanking(ranking, RankingComponent.RANKING_MAX_COUNT);
    }
}
