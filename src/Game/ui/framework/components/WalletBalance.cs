using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using static ProtoC.CHARACTER_CASH_TYPE;

/// <summary>
/// Keeps a <c>@Balance</c> at what the player has of a currency, whatever changes it. A replay leaves it as it is, because it
/// follows a hero with money of its own.
/// </summary>
public sealed partial class WalletBalance : Component, IFrameStep
{
    [Stored] public CHARACTER_CASH_TYPE currency;

    private Label m_value = null!;

    protected override void OnCreated() => m_value = Node.Need<Label>("Value");

    protected override void OnEnabled() => OnFrame();

    public void OnFrame()
    {
        if (LocalPlayer.hero is { } hero && hero.shouldSaveDB() && LocalPlayer.account?.userData is { } user)
            m_value.setNumber(getAmount(hero, user));
    }

    /// <summary>On a floor, the diamonds are those that the hero has brought along.</summary>
    private long getAmount(BattleUnit hero, AccountUserData user) => currency switch
    {
        CCT_GCASH => hero.asHero().charDetailData.gcash,
        CCT_RCASH => LocalPlayer.character!.getCharDetailData().rcash,
        CCT_MCASH => hero.isInLobby() ? user.mcash : hero.asHero().charDetailData.mcash,
        CCT_TOKEN => user.tcash,
        CCT_FCASH => user.fcash,
        CCT_VCASH => user.vcash,
        CCT_GUILDCASH => LocalPlayer.account!.guildControl.guildCash,
        _ => 0,
    };
}
