/*
 * Shows the season card badge and its bonus tip. update stores the hero's card level and picks the
 * sprite; the press handler later reads that stored level to choose the bonuses, so the tip
 * matches the badge last drawn.
 */
using Assets.Scripts.game.ui.uidata.achievement;
using Engine;
using Engine.Widgets;

namespace game.ui.common;

public static class RoleInfoSeasonString
{
    /// <summary>
    /// The percent sign is part of the text, so the value is a whole percentage: 20 reads as 20%,
    /// not 0.2.
    /// </summary>
    public static readonly LangText MONEY_FORMAT = StringTable.getText("金币增加{0}%");
    public static readonly LangText EXP_FORMAT = StringTable.getText("经验增加{0}%");
}

/// <summary>The badge of the hero's season card. While it is held, a tip shows the card's bonuses.</summary>
internal sealed class SeasonCardBadge
{
    private const byte FREE_CARD = 1;

    private readonly Sprite m_season_buff;
    private readonly Node m_cardTipTrans;
    private readonly Label m_cartTipLabel;
    private byte m_cardLevel;

    public SeasonCardBadge(Node go)
    {
        m_season_buff = go.Need<Sprite>("Sprite");
        m_cardTipTrans = go.Need("Tip");
        m_cartTipLabel = go.Need<Label>("Tip/info");
        Listener.Of(m_season_buff.Node).Pressed = pressCardMoneyBuff;
    }

    public void update(BattleUnit hero)
    {
        m_cardLevel = hero.asHero().charDetailData.getActiveCardLevel();
        // Level 1 and anything below it show no badge, and neither does the lobby, whatever the
        // card.
        m_season_buff.Node.Active = m_cardLevel > FREE_CARD && !hero.getBattle().floor.isLobby();
        if (m_season_buff.Node.Active)
            m_season_buff.SpriteName = ShenfenBadgeIcon.getBadgeSpriteName(m_cardLevel);
    }

    private void pressCardMoneyBuff(Node go, bool isPressed)
    {
        m_cardTipTrans.Active = isPressed;
        var config = GlobalConfigReader.getInstance();
        // Levels other than the ghost card share the twilight bonuses; the badge that is pressed
        // is shown from level 2 up.
        var (money, exp) = m_cardLevel == BattleUIUtils.GHOST_CARD
            ? (config.ghost_card_money_add, config.ghost_card_exp_add)
            : (config.twilight_card_money_add, config.twilight_card_exp_add);
        m_cartTipLabel.Text = RoleInfoSeasonString.MONEY_FORMAT.format(money) + "\n"
            + RoleInfoSeasonString.EXP_FORMAT.format(exp);
    }
}
