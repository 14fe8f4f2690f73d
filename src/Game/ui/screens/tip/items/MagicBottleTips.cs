/*
 * Shows a magic bottle, with the level put into its name and the gas given against the capacity
 * that the table holds for that level. Without a row for the level, only the name is set.
 */
using brav.vrk.mokuai.etc;
using Engine;

namespace game.ui.uidata.bag;

/// <summary>A magic bottle's level and the gas in it.</summary>
public sealed class MagicBottleTips(Node go) : NamedItemTips<Item>(go)
{
    protected override void setData(Item item)
    {
        var bottle = item.body.magicBottle;
        setName(TipsStringTable.MagicBottleTips_NameTable.format(item.getInfo().name.getText(), bottle.level));
        if (MagicBottleReader.getInstance().getItem(bottle.level) is { } info)
            setLine(m_explain, TipsStringTable.MagicBottleTips_DescTable.format(bottle.magicCount, info.maxCapacity));
    }
}
