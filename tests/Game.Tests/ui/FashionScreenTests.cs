/*
 * Tries on clothes and a head piece in the fashion screen, buys only the latter, and checks that
 * saving keeps just what was paid for. Tests drive the screen by node paths, and each purchase or
 * save passes through a confirm dialog.
 */
using brav.ui;
using Engine.Widgets;
using static ProtoC;

public sealed class FashionScreenTests : ClientFixture
{
    private const string SCREEN = UIPaths.FASHION + "/Content/";
    private const string FIRST_ITEM = SCREEN + "Info/Details/Item/List/ScrollView/Grid/col (0)/Item (0)";
    private const int CROWN = 1;

    [Fact]
    public void Only_what_was_bought_is_saved()
    {
        enterCamp();
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 300));
        UIModule.getInstance().openOverlay(UIPaths.FASHION);
        step(2);

        tap(SCREEN + "TypeList/Cloth");
        tap(FIRST_ITEM);
        tap(SCREEN + "TypeList/Head");
        tap(FIRST_ITEM);
        tapAndConfirm("Info/Buy/Cost");
        Assert.False(node(SCREEN + "Info/Buy").Active);

        tapAndConfirm("Commit");
        Assert.Equal(CROWN, hero.fashionControl.getFashionBySlotType(FASHION_SLOT_TYPE.FST_HEAD).fashionID);
        Assert.False(hero.fashionControl.hasFashion(FASHION_SLOT_TYPE.FST_CLOTH));
        Assert.True(node(FIRST_ITEM + "/Equiped").Get<Sprite>()!.Enabled);

        // A second tap takes the worn piece off in the preview only; Reset brings back the saved
        // choice, so the item is selected again.
        tap(FIRST_ITEM);
        Assert.False(node(FIRST_ITEM + "/Selected").Get<Sprite>()!.Enabled);
        tap(SCREEN + "Reset");
        Assert.True(node(FIRST_ITEM + "/Selected").Get<Sprite>()!.Enabled);
    }

    /// <summary>
    /// Takes a path below SCREEN, while the confirm button belongs to another window and needs its
    /// full path.
    /// </summary>
    private void tapAndConfirm(string button)
    {
        tap(SCREEN + button);
        tap("VRK/CommitUI/Tip/Button/Commit");
        settle();
    }
}
