using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

public class AmuletAttributeTests : PartyFixture
{
    [Fact]
    public void Worn_amulets_and_chips_count_after_a_load_too()
    {
        Put(new ChipAttrInfo { id = 1, attrList = [.. Enumerable.Repeat(20, (int)ARMOR + 1)] });
        BattleUnit member = spawn(HERO);
        member.asHero().amulet.load([amuletAt(1), amuletAt(1000)]);
        member.asHero().amulet.startDuty();
        member.asHero().chip.load([new() { type = (byte)ITEM_TYPE.IT_CHIP, pos = 3, body = { chip = new() { level = 1, attrTypes = [(byte)ARMOR] } } }]);
        member.asHero().chip.startDuty();
        step();

        Assert.Equal(27, member.attribute.getRunAttribute(ARMOR));
        Assert.Equal(27, reloaded(member).attribute.getRunAttribute(ARMOR));
    }

    private static Item amuletAt(int pos) => new()
    {
        type = (byte)ITEM_TYPE.IT_AMULET,
        pos = pos,
        body = { amulet = new() { level = 1, attrs = [new() { type = (byte)ARMOR, value = 7 }] } },
    };
}
