using brav.vrk.battle.logic.attribute;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

public class UpdaterTests
{
    private readonly SortedList<int, List<AttributeUpdaterData>> m_collected = [];

    [Fact]
    public void Sources_apply_in_tree_and_priority_order()
    {
        var root = new BaseAttributeUpdater();
        var child = new BaseAttributeUpdater();
        root.addChild(child);
        root.addAttr(attribute(ITEM_ATTR_TYPE.IAT_ATTR_TURN, STRENGTH, FAITH, 0, 0), "conversion");
        root.addAttr(attribute(ITEM_ATTR_TYPE.IAT_ATTR_TURN, FAITH, STRENGTH, 0, 0), "early conversion");
        root.addAttr(attribute(ITEM_ATTR_TYPE.IAT_ATTR, STRENGTH), "own");
        child.addAttr(attribute(ITEM_ATTR_TYPE.IAT_ATTR, STRENGTH), "child");
        child.addAttr(attribute(ITEM_ATTR_TYPE.IAT_SUIT_DEMAND, STRENGTH), "demand");
        Assert.Equal("demand child own early conversion conversion", collect(root));

        child.setValid(false);
        Assert.Equal("own early conversion conversion", collect(root));
        root.close();
        Assert.Equal("", collect(root));
    }

    [Fact]
    public void A_source_whose_condition_fails_is_invalid_until_the_next_init()
    {
        var root = new BaseAttributeUpdater();
        var strong = new Demanding(10);
        var weak = new Demanding(5);
        root.addChild(strong);
        root.addChild(weak);
        var attributes = new BattleAttribute { strength = 7 };
        Assert.False(root.checkValid(null!, attributes));
        Assert.Equal((false, true), (strong.isValid(), weak.isValid()));
        Assert.True(root.checkValid(null!, attributes));
        root.init();
        Assert.True(strong.isValid());
    }

    private string collect(BaseAttributeUpdater root)
    {
        m_collected.Clear();
        root.active(m_collected);
        return string.Join(' ', m_collected.Values.SelectMany(group => group).Select(data => data.ToString().Split('\n')[0]));
    }

    private static ItemAttr attribute(ITEM_ATTR_TYPE type, params BATTLE_ATTRIBUTE_TYPE[] parts) =>
        new() { type = (byte)type, subItemAttr = [.. parts.Select(part => new SubItemAttr { type = (byte)part })] };

    private sealed class Demanding(int strength) : BaseAttributeUpdater
    {
        public override bool checkValidImp(BattleAttribute attr) => attr.strength >= strength;
    }
}
