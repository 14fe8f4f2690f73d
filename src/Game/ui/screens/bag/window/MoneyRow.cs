using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The player's balances. They aren't updated during a replay.</summary>
internal sealed class MoneyRow(Node go)
{
    private readonly Label m_gold = go.Need<Label>("Gold/Value");
    private readonly Label m_marks = go.Need<Label>("Moshi/Value");
    private readonly Label m_diamonds = go.Need<Label>("Diamond/Value");
    private readonly Label m_reviveCoins = go.Need<Label>("Fuhuobi/Value");

    public void setActive(bool active) => go.Active = active;

    public void setMoneyText(BattleUnit? hero, long gCash, long rCash)
    {
        if (hero?.shouldSaveDB() != true)
            return;
        m_gold.setNumber(gCash);
        m_reviveCoins.setNumber(rCash);
    }

    /// <summary>Shows the balances that change without an event. On a floor, the diamonds come from the hero's data.</summary>
    public void updateMoney(BattleUnit hero)
    {
        if (!hero.shouldSaveDB() || LocalPlayer.account?.userData is not { } user)
            return;
        m_diamonds.setNumber(hero.isInLobby() ? user.mcash : hero.asHero().charDetailData.mcash);
        m_marks.setNumber(user.tcash);
    }
}
