using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.mail;

/// <summary>The pane with one mail's text and rewards.</summary>
public sealed class MailDetail
{
    private readonly Node m_go;
    private readonly Label m_title;
    private readonly Label m_content;
    private readonly ScrollView m_scrollView;
    private readonly Label m_gold;
    private readonly Label m_diamond;
    private readonly Node m_claimButton;
    private readonly Node m_tipAnchor;
    private readonly List<RewardItemSlot> m_mailItemSlots;

    public MailDetail(Node go, Action onCloseDetail, Action onClickClaim)
    {
        m_go = go;
        m_title = go.Need<Label>("Title");
        m_scrollView = go.Need<ScrollView>("Text");
        m_content = go.Need<Label>("Text/Content");
        m_gold = go.Need<Label>("Gold/Num");
        m_diamond = go.Need<Label>("Diamond/Num");
        m_tipAnchor = go.Need("TipAnchor");
        m_claimButton = go.OnClick("Claim", onClickClaim);
        go.OnClick("Close", onCloseDetail);
        m_mailItemSlots = [.. go.Need("Rewards").Children.Select((slot, pos) => new RewardItemSlot(pos, slot))];
        foreach (var slot in m_mailItemSlots)
            slot.onClick = _ => showTip(slot.getData()!);
    }

    public void show(MultilingualMailData mail)
    {
        m_go.Active = true;
        m_title.Text = mail.getTitle();
        m_content.Text = mail.getContent();
        m_scrollView.ResetPosition();
        m_gold.Text = $"{mail.gcash}";
        m_diamond.Text = $"{mail.mcash}";
        m_claimButton.Active = mail.isClaimable;
        setupRewards(listRewards(mail));
    }

    public void hide() => m_go.Active = false;

    private static List<UIRewardItem> listRewards(MultilingualMailData mail)
    {
        (UIRewardType type, int count)[] amounts =
        [
            (UIRewardType.RCASH, mail.rcash), (UIRewardType.TCASH, mail.tcash), (UIRewardType.MOKUAIEXP, mail.mokuaiExp),
            (UIRewardType.MAGEXP, mail.magicGas), (UIRewardType.VCASH, mail.vcash),
        ];
        List<UIRewardItem> rewards = [];
        foreach (var item in mail.items)
            add().init(item);
        foreach (var (type, count) in amounts.Where(amount => amount.count > 0))
            add().init(type, (uint)count);
        return rewards;

        UIRewardItem add()
        {
            rewards.Add(new UIRewardItem());
            return rewards[^1];
        }
    }

    private void setupRewards(List<UIRewardItem> rewards)
    {
        foreach (var slot in m_mailItemSlots)
        {
            slot.setActive(slot.getPos() < rewards.Count);
            if (slot.activeSelf())
                slot.setData(rewards[slot.getPos()]);
        }
    }

    private void showTip(UIRewardItem reward)
    {
        if (reward.getItem() is { } item)
            BagUIUtils.showItemTip(item, m_tipAnchor.WorldPosition, LocalPlayer.hero);
        else
            BagUIUtils.showTip(Tip.Item, reward.getItemInfo(), m_tipAnchor.WorldPosition, LocalPlayer.hero);
    }
}
