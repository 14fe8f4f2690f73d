/*
 * Draws one list entry in a row that is reused while the list scrolls. The constructor finds the
 * widgets once, and setData then rewrites texts, progress, rewards and claim button from the
 * entry's state. A tap on the button arrives in onClaim, which passes the row itself to the
 * listener, so that index, id and type can be read from it.
 */
using Assets.Scripts.game.ui.uidata.achievement;
using Engine;
using Engine.Graphics;
using Engine.Stage;
using Engine.Widgets;
using State = game.ui.uidata.achievement.AchievementUIItemData.State;

namespace game.ui.uidata.achievement;

/// <summary>A row of an <see cref="AchievementShowList"/>. It shows whichever entry the list hands it while scrolling.</summary>
public sealed class AchievementUIDataItem
{
    private static readonly Color SPR_COLOR_NORMAL = new Rgba(50, 104, 114);
    private static readonly Color SPR_COLOR_FINISHED = new Rgba(23, 47, 52);

    /// <summary>
    /// The position of the row among the list's reused rows, not that of the entry it shows.
    /// </summary>
    private readonly int m_index;
    private readonly Action<AchievementUIDataItem> m_onClaimListener;
    private readonly Sprite m_sprBg;
    private readonly ColorsComponent? m_colorComponent;
    private readonly Label m_lblname;
    private readonly Label m_lbldesc;
    private readonly Node m_bar;
    private readonly Label m_lblprogress;
    private readonly Slider m_sliderprogress;
    private readonly Node m_claimed;
    private readonly AchRewardItem m_rewardComponent;
    private readonly ClaimRewardComponent m_claimRewardCompnent;
    private readonly List<ParticleSystem> m_psList = [];
    private AchievementUIItemData.Type m_type;

    public AchievementUIDataItem(
        int index, Node node, Action<AchievementUIDataItem> onClaim, Action<RewardNameInfo> onPressReward)
    {
        m_index = index;
        m_onClaimListener = onClaim;
        m_sprBg = node.Get<Sprite>()!;
        m_colorComponent = node.Parent?.Get<ColorsComponent>();
        m_lblname = node.Need<Label>("Name_bg/Name");
        m_lbldesc = node.Need<Label>("Requirement");
        m_bar = node.Need("bar");
        m_lblprogress = node.Need<Label>("bar/Exp");
        m_sliderprogress = node.Need<Slider>("bar/Slide_Bar/Fill");
        m_claimed = node.Need("Geted");
        m_rewardComponent = new(node.Need("Reward"), onPressReward);
        m_claimRewardCompnent = new(node.Need("Get"), this.onClaim);
        node.Need("vfx").GetAllBelow(m_psList);
    }

    public int getIndex() => m_index;

    /// <summary>
    /// The claim button holds the id, which changes with each setData, so read it before the row
    /// scrolls on to another entry.
    /// </summary>
    public uint getAchID() => m_claimRewardCompnent.getClaimingAchID();

    public AchievementUIItemData.Type getType() => m_type;

    /// <summary>
    /// Belongs to the row and not to the entry: setData leaves it alone, so it lasts while entries
    /// change.
    /// </summary>
    public void setGetButtonState(bool isActive, string errorText) => m_claimRewardCompnent.setButtonState(isActive, errorText);

    public void setData(AchievementUIItemData entry)
    {
        State state = entry.getState();
        bool isClaimed = state == State.Finish;
        m_type = entry.getType();
        m_lblname.Text = entry.getName();
        m_lbldesc.Text = entry.getDesc();
        // Colour 1 is for claimed entries and 0 for the others; the constants step in when the
        // parent has no colours component.
        m_sprBg.Color = m_colorComponent?.getColor(isClaimed ? 1 : 0) ?? (isClaimed ? SPR_COLOR_FINISHED : SPR_COLOR_NORMAL);
        m_claimed.Active = isClaimed;
        m_bar.Active = !isClaimed;
        // A claimable entry shows its goal as its progress, so 7 of 5 reads 5/5.
        showProgress(state == State.WaitClaim ? entry.getGoal() : entry.getProgress(), entry.getGoal());

        m_rewardComponent.setActive(!isClaimed && entry.hasReward());
        // The experience stands beside the rewards only while the entry is open. Once it is
        // claimable the button shows it instead, and passing 0 here avoids showing it twice.
        m_rewardComponent.setRewardItem(entry.rewardNameInfos, exp: state == State.WaitFinish ? entry.getAchScores() : 0);
        m_claimRewardCompnent.setActive(state == State.WaitClaim);
        m_claimRewardCompnent.setClaimingAchID(entry.getID());
        m_claimRewardCompnent.setAchExpCount(entry.getAchScores());
    }

    public void playVfx()
    {
        foreach (ParticleSystem particles in m_psList)
        {
            // Stopping first lets the effect start over when it is still playing from an earlier
            // claim.
            particles.Stop();
            particles.Play();
        }
    }

    private void showProgress(uint progress, uint goal)
    {
        m_lblprogress.Text = $"{progress}/{goal}";
        // The comparison also catches a goal of 0, which would otherwise be a division by zero.
        // The cast keeps the fraction: 3 of 4 gives 0.75.
        m_sliderprogress.Value = progress >= goal ? 1 : (float)progress / goal;
    }

    private void onClaim()
    {
        // Claims go through in the lobby only. A battle explains this with a toast, and anywhere
        // else the tap does nothing.
        if (LocalPlayer.isInLobby)
            m_onClaimListener(this);
        else if (LocalPlayer.battle != null)
            Toast.middle(AchievementStringTables.GetRewardsOnlyHome);
    }
}
