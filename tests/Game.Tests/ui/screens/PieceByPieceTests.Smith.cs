using brav.core;
using brav.ui;
using brav.vrk.battle.logic.equip.e;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static ProtoC;
using static SampleItems;

namespace Game.Tests.ui.screens;

public sealed partial class PieceByPieceTests
{
    [Theory, MemberData(nameof(Paces))]
    public void Refining(int roundTrip, float pace)
    {
        List<int> refined = [];
        EventModule.getInstance().dispatchCenter += e => refined.AddRange(e is ImproveAttrEvent { result: true } answer ? [answer.pos] : []);
        arrange(static player => player.Wallet.Add(CHARACTER_CASH_TYPE.CCT_GCASH, 1_000_000));
        arrange(player => player.Inventory.Put(Slot.InBag(0, PIECES), server.Items.Create(EmberDust, 999)));
        for (var pos = 0; pos < PIECES; pos++)
            give(Slot.InBag(0, pos), Necklace);
        openBag(DetailType.ImproveAttr, battle.unitPool.getUnit(FURNACE));

        workOnEach(roundTrip, pace, bagSlot, () => tap(SCREEN + "ImproveAttr/CommitButton"), () => tap(UIPaths.COMMIT + "/Tip/Button/Commit"));
        Assert.Equal(Enumerable.Range(0, PIECES), refined);
    }

    [Fact]
    public void Changing_affixes_far_away()
    {
        const string DETAIL = SCREEN + "ReIntensifyEquip/";
        for (var pos = 0; pos < PIECES; pos++)
            give(Slot.InBag(0, pos), WardenArmor);
        give(Slot.InBag(0, PIECES), ChanceStone, PIECES);
        openBag();
        doubleTap(bagSlot(PIECES));

        var before = affixes();
        workOnEach(300, 2.5f, bagSlot, () => tap(DETAIL + "CommitButton"), () => tap(UIPaths.COMMIT + "/Tip/Button/Commit"), takeOffer);
        Assert.All(affixes().Zip(before), static affix => Assert.NotEqual(affix.Second, affix.First));

        void takeOffer()
        {
            runUntil(() => node(DETAIL + "DoubleCheckPanel").Active);
            tap(DETAIL + "DoubleCheckPanel/CommitButton");
        }

        static uint[] affixes() => [.. Enumerable.Range(0, PIECES).Select(static pos => bagItem(pos)!.getAffix()!.affixID)];
    }
}
