using System.Numerics;
using brav.ui;
using brav.vrk.mokuai;
using Engine.Graphics;
using Engine.Widgets;
using LocalServer.Game;
using static game.ui.uidata.mokuai.MokuaiUIData;
using static ProtoC;

namespace Game.Tests.ui.screens.mokuai;

public sealed class MopanScreenTests : MokuaiScreenFixture
{
    private const string PLANS = SCREEN + "MoPan_Area/PresetPlan/";

    private static bool isUnsaved => node(PLANS + "Grid/Plan (0)/New").Need<Sprite>().Enabled;

    [Fact]
    public void The_preview_is_red_where_a_block_cannot_be_dropped()
    {
        string line = give(BLUE_LINE);
        open(MKU_DetailType.MoPan);
        dragOnto(iconOf(give(RED_DOT)), tile(1, 2));
        dragOnto(iconOf(give(RED_DOT)), tile(3, 2));
        Sprite preview = node(SCREEN + "MoPan_Area/Mopan/MokuaiRoot/PreviewMokuai/Icon").Need<Sprite>();

        Vector2 start = centreOf(iconOf(line));
        point(start);
        point(start + new Vector2(-30, 0));
        foreach (var (x, y, fits) in ((int, int, bool)[])[(2, 3, true), (2, 4, false), (3, 2, true), (0, 3, false), (2, 2, false)])
        {
            point(centreOf(tile(x, y)));
            Assert.Equal((x, y, true, fits), (x, y, preview.Enabled, preview.Color == Color.White));
        }

        point(centreOf(tile(2, 2)), isDown: false);
        settle();
        Assert.Equal((null, 2, false), (placeOf(line), board.getCells().Count, preview.Enabled));
    }

    [Fact]
    public void Blocks_are_swapped_pushed_off_and_taken_off()
    {
        var (line, dot, other) = (give(BLUE_LINE), give(RED_DOT), give(BLUE_DOT));
        open(MKU_DetailType.MoPan);
        long before = strength;
        dragOnto(iconOf(line), tile(2, 2));
        dragOnto(iconOf(dot), tile(3, 3));
        Assert.Equal(before + 2, strength);
        Assert.Contains("力量 +2", text(SCREEN + "MoPan_Area/MoPaninfo_bg/panel/Label_1") + text(SCREEN + "MoPan_Area/MoPaninfo_bg/panel/Label_2"));

        dragOnto(tile(2, 2), tile(3, 3));
        Assert.Equal((new(3, 3), new(2, 2)), (placeOf(line), placeOf(dot)));

        dragOnto(iconOf(other), tile(2, 2));
        Assert.Equal((new(2, 2), null, before), (placeOf(other), placeOf(dot), strength));

        doubleTap(tile(4, 3));
        dragOnto(tile(2, 2), cell(12));
        Assert.Equal((0, 3u), (board.getCells().Count, store.getCount()));
    }

    [Fact]
    public void A_block_stays_on_the_board_when_another_program_ends_its_drag()
    {
        string dot = give(RED_DOT);
        open(MKU_DetailType.MoPan);
        dragOnto(iconOf(dot), tile(2, 2));
        point(centreOf(tile(2, 2)));
        point(centreOf(cell(12)));
        m_device.HasFocus = false;
        point(centreOf(cell(12)), isDown: false);
        settle();
        Assert.Equal(new(2, 2), placeOf(dot));
    }

    [Fact]
    public void Cells_are_bought_until_the_unlocks_run_out()
    {
        open(MKU_DetailType.MoPan);
        buy(1, 1);
        Assert.Equal((true, true), (isToasted("货币不足！"), store.isMopanCellLocked(new(1, 1))));

        arrange(player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 4000));
        buy(1, 1);
        dragOnto(iconOf(give(RED_DOT)), tile(1, 1));
        Assert.Equal((3000, GEM_TYPE.GT_RED), (hero.asHero().charDetailData.gcash, board.getGem(TaoismCompassControl.MIDDLE_LAYER, 3)));

        buy(4, 1);
        buy(1, 4);
        press(tile(4, 4).Need("unlockBtn"));
        Assert.Equal((true, "可解锁次数：0"), (isToasted("可解锁次数不足"), text(SCREEN + "MoPan_Area/Mopan/UnlockTimes")));

        void buy(int x, int y)
        {
            press(tile(x, y).Need("unlockBtn"));
            confirm();
        }
    }

    [Fact]
    public void Saved_plans_and_the_board_survive_a_new_sign_in()
    {
        var (corner, dot) = (give(RED_CORNER, level: 10), give(BLUE_DOT));
        open(MKU_DetailType.MoPan);
        dragOnto(iconOf(corner), tile(2, 2));
        Assert.True(isUnsaved);
        pressAndConfirm(PLANS + "Save");
        Assert.False(isUnsaved);

        press(PLANS + "Grid/Plan (1)");
        Assert.Empty(board.getCells());
        dragOnto(iconOf(dot), tile(3, 3));
        pressAndConfirm(PLANS + "Grid/Plan (0)");
        Assert.Equal((new(2, 2), null, false), (placeOf(corner), placeOf(dot), isUnsaved));

        long withBlock = strength;
        reenterCamp();
        Assert.Equal((new(2, 2), withBlock), (placeOf(corner), strength));
        Assert.Equal((int)GEM_TYPE.GT_RED, hero.getControl<TaoismCompassControl>()!.getGem(TaoismCompassControl.INNER_LAYER, 3));

        run(new StartDecomposeMokuaiCommand([dot]));
        open(MKU_DetailType.MoPan);
        press(PLANS + "Grid/Plan (1)");
        Assert.StartsWith("方案 2 缺失了 1 个魔块", text(UIPaths.COMMIT + "/Tip/Info/Warning"));
        answer(isYes: false);
        Assert.Equal(new(2, 2), placeOf(corner));
    }

    [Fact]
    public void A_second_press_far_away_does_not_ask_to_save_the_next_plan_into_this_one()
    {
        string dot = give(RED_DOT);
        open(MKU_DetailType.MoPan);
        dragOnto(iconOf(dot), tile(2, 2));
        server.Distance.RoundTrip = new(300, 300);

        press(PLANS + "Grid/Plan (1)");
        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        tap(PLANS + "Grid/Plan (1)");
        settle();

        Assert.Equal((false, 0), (isShown(UIPaths.COMMIT), board.getCells().Count));
    }

    [Fact]
    public void A_block_that_is_still_being_placed_can_be_saved_before_the_plan_changes()
    {
        string dot = give(RED_DOT);
        open(MKU_DetailType.MoPan);
        server.Distance.RoundTrip = new(300, 300);
        drag(centreOf(iconOf(dot)), centreOf(tile(2, 2)) - centreOf(iconOf(dot)));

        tap(PLANS + "Grid/Plan (1)");
        confirm();
        Assert.Empty(board.getCells());
        press(PLANS + "Grid/Plan (0)");
        Assert.Equal(new(2, 2), placeOf(dot));
    }

    [Fact]
    public void A_client_that_joins_later_computes_the_same_hero()
    {
        ScriptedPeer bob = addPeer("bob").GoTo(ScriptedPeer.Camp());
        server.Transact(() => new BlockCollection(bob.Player).Place(new BlockCollection(bob.Player).Create(RED_DOT, level: 4).uuid, new(2, 2)));
        long withoutBlock = strength;

        travel(() => server.Transact(() => player.Seat!.LeaveFor(bob.Player.Seat!.Host, default, "follow", leaveTeam: true)));

        BattleUnit other = heroOf(bob);
        Assert.Equal(withoutBlock + 5, other.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STRENGTH));
    }

    private static MopanPos? placeOf(string uuid) => board.getCells().GetValueOrDefault(uuid)?.pos;
}
