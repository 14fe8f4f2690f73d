/*
 * Binds a row's widgets to one offer and works out what it costs the hero at this moment. SetData
 * has to run before info, index, costCount or canAfford is read. It runs again on a click, since
 * both price and stock can change while the screen is open.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>One of the curse altar's offers, with its cost.</summary>
internal sealed class CurseOption
{
    /// <summary>The kind of offer that only the altar's first visitor pays for.</summary>
    private const byte PAID_ONCE = 1;

    private static readonly Color s_lacking = new(1, 0.35f, 0.3f);

    private readonly Node m_lightGo;
    private readonly Label m_text;
    private readonly Label m_count;
    private readonly Sprite m_icon;

    public CurseOption(Node go, Action<CurseOption> onClick)
    {
        m_lightGo = go.Need("light");
        m_text = go.Need<Label>("text");
        m_count = go.Need<Label>("count");
        m_icon = go.Need<Sprite>("icon");
        go.OnClick("bg", () => onClick(this));
    }

    /// <summary>
    /// Unset until SetData runs. The index derives from it: id 1 gives 0, id 4 gives 3.
    /// </summary>
    public CurseAltarOptionInfo info { get; private set; }

    /// <summary>What an action calls the offer. The rows of the table are numbered from 1.</summary>
    public byte index => (byte)(info.id - 1);

    public int costCount { get; private set; }

    public bool canAfford { get; private set; }

    public static ItemInfo? itemOf(CostDetail cost)
    {
        debuger.assert(cost.costItemType == 0, "The curse altar can only cost items.");
        return ItemReader.getInstance().getItem((uint)cost.costItem);
    }

    /// <summary>
    /// Without a local hero the stock is 0, so only offers that are free at the moment count as
    /// affordable.
    /// </summary>
    public static long getStock(CostDetail cost) => LocalPlayer.hero?.asHero().bag.getItemSum((uint)cost.costItem) ?? 0;

    public void Light(bool isOn) => m_lightGo.Active = isOn;

    public void SetData(CurseAltarOptionInfo offer, Handle altarHandle)
    {
        info = offer;
        m_text.SetText(offer.text.getText());
        var altar = LocalPlayer.battle?.unitPool.findActiveObject(altarHandle);
        // With a table count of 3, a PAID_ONCE offer costs 3 while checkFirstAccess returns true
        // and 0 otherwise, also when the altar isn't found. Other kinds cost 3 regardless.
        var isFree = offer.func.type == PAID_ONCE && altar?.access?.checkFirstAccess() != true;
        costCount = isFree ? 0 : offer.costItem.costItemCount;
        canAfford = getStock(offer.costItem) >= costCount;
        m_count.Node.Active = m_icon.Node.Active = costCount != 0;
        m_count.setNumber(costCount);
        m_count.Color = canAfford ? Color.White : s_lacking;
        if (costCount != 0 && itemOf(offer.costItem) is { } item)
            m_icon.showIcon(item);
    }
}
