using brav.vrk.battle.logic.room;
using Engine;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.raid;

/// <summary>The chosen raid, in the place of the list. Its rewards show their tips.</summary>
public abstract class BaseRaidDetail(Node go)
{
    private readonly UITweenGroup m_UITween = new(go);

    private readonly BaseRaid m_raid = new(go.Need("Info"), onShowReward: reward =>
        BagUIUtils.showTip(Tip.Reward, reward, go.Need("Tips").WorldPosition));

    public void show(RaidDetailData raid)
    {
        go.Active = true;
        m_raid.setData(raid);
        m_raid.setSelected(true);
        m_UITween.playUITweeners();
        showImp(raid);
    }

    public void hide()
    {
        m_UITween.resetUITweeners();
        BagUIUtils.hideTip();
        go.Active = false;
    }

    public void setGuildRewardHighLight(bool isSameGuild) => m_raid.setGuildRewardHighLight(isSameGuild);

    protected abstract void showImp(RaidDetailData raid);
}
