using System.Numerics;
using brav.ui;
using brav.vrk.battle.logic;
using brav.vrk.common.etc;
using Engine.Stage;
using Engine.Widgets;
using LocalServer.Game;
using static ProtoC;

namespace Game.Tests.ui.screens.fashion;

public sealed class FashionScreenTests : ClientFixture
{
    private const string SCREEN = UIPaths.FASHION + "/Content/";
    private const string FIRST_ITEM = SCREEN + "Info/Details/Item/List/ScrollView/Grid/col (0)/Item (0)";
    private const int CROWN = 1;

    [Fact]
    public void Only_what_was_bought_is_saved()
    {
        FashionReader.getInstance().getItem(CROWN)!.costs2.Clear();
        enterCamp();
        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_MCASH, 300));
        UIModule.getInstance().openOverlay(UIPaths.FASHION);
        step(2);

        tap(SCREEN + "TypeList/Cloth");
        tap(FIRST_ITEM);
        tap(SCREEN + "TypeList/Head");
        tap(FIRST_ITEM);
        Assert.False(node(SCREEN + "Info/Buy/Cost_F").Active);
        tapAndConfirm("Info/Buy/Cost");
        Assert.False(node(SCREEN + "Info/Buy").Active);

        tapAndConfirm("Commit");
        Assert.Equal(CROWN, hero.fashionControl.getFashionBySlotType(FASHION_SLOT_TYPE.FST_HEAD).fashionID);
        Assert.False(hero.fashionControl.hasFashion(FASHION_SLOT_TYPE.FST_CLOTH));
        Assert.True(node(FIRST_ITEM + "/Equiped").Get<Sprite>()!.Enabled);

        tap(FIRST_ITEM);
        Assert.False(node(FIRST_ITEM + "/Selected").Get<Sprite>()!.Enabled);
        tap(SCREEN + "Reset");
        Assert.True(node(FIRST_ITEM + "/Selected").Get<Sprite>()!.Enabled);
    }

    [Fact]
    public void The_figure_stays_turned_while_fashions_are_tried_on()
    {
        enterCamp();
        UIModule.getInstance().openOverlay(UIPaths.FASHION);
        step(2);
        var model = node(SCREEN + "Rolemodel/3d/model");

        drag(centreOf(node(SCREEN + "DragArea")), new Vector2(200, 0));
        var turned = model.LocalRotation;
        tap(SCREEN + "TypeList/Head");
        tap(FIRST_ITEM);

        Assert.NotEqual(Quaternion.Identity, turned);
        Assert.Equal(turned, model.LocalRotation);
    }

    [Fact]
    public void The_fashion_of_another_player_counts_until_it_expires()
    {
        const int CLOAK = 4;
        enterCamp();
        var bob = addPeer("bob").GoTo(ScriptedPeer.Camp());
        arrange(_ => bob.Player.Inventory.Put(Slot.InBag(0, 20), server.Items.Create(SampleItems.TrialCloak)));
        bob.Ask<P_SC_UseFashionItem_Ack>(new P_CS_UseFashionItem_Req { pos = 20 });
        bob.Ask<P_SC_EquipFashion_Ack>(new P_CS_EquipFashion_Req { equipFashionList = [new(FASHION_SLOT_TYPE.FST_DORSUM) { fashionID = CLOAK }] });
        goToFloor(1, mode: PlayMode.Team);
        bob.Join(battle.id);
        runSeconds(2);

        var other = battle.unitPool.findFirstUnit(static unit => unit.isHero() && unit != hero)!;
        var (dressed, agility) = (shownParts(), other.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.LEGERITY));
        Assert.Equal(CLOAK, other.fashionControl.getFashionBySlotType(FASHION_SLOT_TYPE.FST_DORSUM).fashionID);

        server.Clock.Date += TimeSpan.FromDays(7);
        runUntil(() => !other.fashionControl.hasFashion(FASHION_SLOT_TYPE.FST_DORSUM));
        runUntil(() => !shownParts().SequenceEqual(dressed));
        Assert.Equal(agility - 2, other.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.LEGERITY));

        string[] shownParts() => [.. other.pgoControl!.getGameObject()!.allBelow<Renderer>().Select(static renderer => renderer.Node.Name)];
    }

    private void tapAndConfirm(string button)
    {
        tap(SCREEN + button);
        confirm();
    }
}
