using brav.vrk.guild.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The dialog for the daily donations, with the guild's milestones of the day.</summary>
public sealed class MyGuildDonateComponent : GuildPane
{
    private static readonly Color DISABLED = new(0.5f, 0.5f, 0.5f);

    private readonly Button m_donate_btn;
    private readonly Node m_cost_go;
    private readonly Sprite m_costIcon_sp;
    private readonly Label m_costCount_lbl;
    private readonly Label m_reward_lbl;
    private readonly Label m_lastDonateCount_lbl;
    private readonly DonateRewardComponent m_donateReward;

    public MyGuildDonateComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_donate_btn = root.OnClick("Donate", onDonate).Need<Button>();
        m_cost_go = root.Need("Cost");
        m_costIcon_sp = root.Need<Sprite>("Cost/Icon");
        m_costCount_lbl = root.Need<Label>("Cost/Num");
        m_reward_lbl = root.Need<Label>("Gain");
        m_lastDonateCount_lbl = root.Need<Label>("Left");
        m_donateReward = new(root.Need("Milestones"), setLock);
        root.OnClick("Close", onClose);
    }

    private static int donationsLeft => GuildDonateReader.getInstance().getMaxCount() - guild.getDonateCount();

    private static GuildDonateInfo? nextDonation => GuildDonateReader.getInstance().getItem((uint)guild.getDonateCount());

    public void show()
    {
        setActive(true);
        guild.initCountRewardDatas();
        guild.tryResetDonateInfo();
        guild.updateRewardState();
        updateUI();
        if (guild.isDonateTakenListOld)
            request(new LoadSelfGuildDataCommand(), new LoadMyGuildInfoCommand(openTab: false));
    }

    /// <summary>Starts the open dialog over if its figures are an earlier day's.</summary>
    public void renew()
    {
        if (isShown && guild.isDonateTakenListOld)
            show();
    }

    public void updateUI()
    {
        if (!isShown)
            return;
        var isMax = donationsLeft <= 0;
        m_donate_btn.NormalColor = isMax || guild.isNewcomer() ? DISABLED : Color.White;
        m_cost_go.Active = m_lastDonateCount_lbl.Node.Active = !isMax;
        m_donateReward.updateUI();
        if (isMax)
            m_reward_lbl.Text = GuildStringTable.DonateMax;
        else if (nextDonation is { costs: [var cost, ..] } donation)
            showOffer(donation, cost);
    }

    private void showOffer(GuildDonateInfo donation, CostDetail cost)
    {
        m_costIcon_sp.showCostIcon(cost);
        m_costCount_lbl.Text = $"{cost.costItemCount}";
        m_costCount_lbl.Color = guild.isNewcomer() ? DISABLED : Color.White;
        m_reward_lbl.Text = GuildStringTable.GuildDonateReward.format(donation.guildGcash, donation.contribution);
        m_lastDonateCount_lbl.Text = GuildStringTable.LastDonateCount.format(donationsLeft);
    }

    private void onDonate()
    {
        if (guild.isNewcomer())
            Toast.middle(GuildStringTable.NewMemberDonateLimit);
        else if (donationsLeft <= 0)
            Toast.low(GuildStringTable.DonateCountLimit);
        else if (LocalPlayer.hero is { } hero && nextDonation is { costs: [var cost, ..] } donation)
            BagUIUtils.confirmPayment(cost, hero, () => request(new GuildDonateCommand((byte)donation.id)));
    }
}
