/*
 * Checks that a client joining late works out another hero's bonuses from the data it receives.
 * Bob gets his gear on the server and his talent and handbook entry by requests, all before the
 * client's player moves to his host. The test then compares the two heroes' attributes.
 */
using LocalServer.Game;
using LocalServer.Game.Conversations;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.game.progression;

public sealed class GrowthTests : ClientFixture
{
    private const int RED_CHIP = 3101;
    private const int WARDEN_SWORD = 1001;
    private const uint WARDEN_SWORD_ENTRY = 2;

    [Fact]
    public void A_late_joiner_computes_the_bonuses_of_another_hero()
    {
        enterCamp();
        ScriptedPeer bob = addPeer("bob").GoTo(ScriptedPeer.Camp());
        server.Transact(() => equip(bob.Player));
        bob.Ask<P_SC_UseTalent_Ack>(new P_CS_UseTalent_Req { treeIndex = 0 });
        bob.Ask<P_SC_AddTalent_Ack>(new P_CS_AddTalent_Req { treeID = 1, talentID = 1 });
        // Position 5 is where equip has put the sword, so equip must run first.
        bob.Ask<P_SC_UnLockHandBook_Ack>(new P_CS_UnLockHandBook_Req { bagPos = 5, handbookID = WARDEN_SWORD_ENTRY });

        // Travels only after all bonuses are in place, so the client cannot have followed them one
        // by one.
        travel(() => server.Transact(() => player.Seat!.LeaveFor(bob.Player.Seat!.Host, default, "follow", leaveTeam: true)));

        BattleUnit other = heroOf(bob);
        Assert.Equal((2 + 12 + 2, 2), (lead(STRENGTH), lead(PHYSIQUE))); // talent, amulet and chip; handbook

        // Subtracting the client's own hero removes the base values both share and leaves only
        // what bob has gained.
        long lead(BATTLE_ATTRIBUTE_TYPE type) => other.attribute.getRunAttribute(type) - hero.attribute.getRunAttribute(type);
    }

    private void equip(Player owner)
    {
        owner.Section<Prayers>().counts.Add(new PrayData { itemID = WARDEN_SWORD, count = 1 });
        owner.Inventory.Put(new Slot(BAG_TYPE.BT_BAG, 0, 5), SampleItems.Equipment(server.Items, WARDEN_SWORD));

        Item amulet = server.Items.CreateAmuletOrChip(SampleItems.LampAmulet, level: 1);
        // Fixed attributes replace the created ones, so the expected sums do not depend on chance.
        amulet.body.amulet.attrs = [new() { type = (byte)STRENGTH, value = 10 }];
        // Matches slot 0 of BT_CHIP, where the chip is put below.
        amulet.body.amulet.chipSlot1 = 0;
        owner.Inventory.Put(new Slot(BAG_TYPE.BT_AMULET, 0), amulet);

        Item chip = server.Items.CreateAmuletOrChip(RED_CHIP, level: 1);
        chip.body.chip.attrTypes = [(byte)STRENGTH];
        owner.Inventory.Put(new Slot(BAG_TYPE.BT_CHIP, 0), chip);
    }
}
