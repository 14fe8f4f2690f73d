using Engine;
using Engine.Widgets;
using game.ui.uidata.achievement;

namespace game.ui.uidata.guild;

/// <summary>The main page: the guild's title, declaration and details. It owns the news and donation dialogs.</summary>
public sealed class MyGuildMainComponent : GuildPage
{
    private readonly Sprite m_icon_sprite;
    private readonly Label m_title_lbl;
    private readonly Label m_declaration_lbl;
    private readonly Node m_editor_btn;
    private readonly GuildDetailUI m_guildDetailUI;
    private readonly GuildNews m_guildNews;
    private readonly MyGuildDonateComponent m_donate_component;

    public MyGuildMainComponent(Node root, Action<bool> setLock, Action<GuildCreateComponent.EditorType> onOpenCreate)
        : base(root, setLock)
    {
        m_icon_sprite = root.Need<Sprite>("Base/Icon");
        m_title_lbl = root.Need<Label>("Base/Title");
        m_declaration_lbl = root.Need<Label>("Base/Declaration");
        m_editor_btn = root.OnClick("Base/Edit", () => onOpenCreate(GuildCreateComponent.EditorType.Editor));
        root.OnClick("Base/Quests", static () =>
            UIModule.getInstance().openOverlay(UIPaths.ACHIEVEMENT, (int)AchievementUIData.Tab.Guild));
        m_guildNews = new(root.Need("News"), setLock);
        m_donate_component = new(root.Need("Donation"), setLock);
        m_guildDetailUI = new(root.Need("Detail"), setLock, m_guildNews.show, m_donate_component.show);
    }

    public override void show()
    {
        m_guildNews.setActive(false);
        m_donate_component.setActive(false);
        updateGuildInfo();
    }

    public void updateGuildInfo()
    {
        if (!isShown)
            return;
        m_icon_sprite.showEmblem(mainInfo.data.icon);
        m_title_lbl.Text = GuildTexts.titleOf(mainInfo.data);
        m_declaration_lbl.Text = mainInfo.data.declaration;
        m_editor_btn.Active = hasRight(AUTHORITY_TYPE.AUT_NOTICE);
        m_guildDetailUI.setUI();
    }

    public void updateDetailUI()
    {
        if (isShown)
            m_guildDetailUI.updateFigures();
    }

    public void updateDonateUI()
    {
        m_donate_component.updateUI();
        m_guildDetailUI.updateDonateNotice();
    }

    public void renewDonations()
    {
        m_donate_component.renew();
        m_guildDetailUI.updateDonateNotice();
    }

    public void updateGuildNews() => m_guildNews.updateUI();

    public void finishEditDeclaration(string content) => m_declaration_lbl.Text = content;

    public void finishChangeGuildIcon(byte icon) => m_icon_sprite.showEmblem(icon);

    public void finishEditNotice(string content) => m_guildDetailUI.setNotice(content);

    /// <summary>Drops what the player has written into the notice without saving it.</summary>
    public void forgetDraft() => m_guildDetailUI.setNotice(mainInfo.notice);
}
