using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.DRAWING_FORGE_COST_TYPE;

namespace LocalServer.Game;

/// <summary>A character's gold and revive coins, and its user's other currencies. Every change is sent to the client.</summary>
public sealed class Wallet(Player player)
{
    public int this[CHARACTER_CASH_TYPE type] => Balance(type);

    public void Add(CHARACTER_CASH_TYPE type, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        Set(type, (long)this[type] + amount);
    }

    /// <summary>Refuses the request if the balance is too low.</summary>
    public void Spend(CHARACTER_CASH_TYPE type, long amount, int code = Refusal.Failed)
    {
        Refusal.Unless(amount >= 0 && amount <= this[type], code);
        Set(type, this[type] - amount);
    }

    /// <summary>Deducts a price from the tables, which may be items. Refuses the request if the player can't pay.</summary>
    public void Pay(CostDetail cost, int times = 1, int code = Refusal.Failed)
    {
        var amount = (long)cost.costItemCount * times;
        Refusal.Unless(times > 0 && amount <= int.MaxValue, code);
        var type = (DRAWING_FORGE_COST_TYPE)cost.costItemType;
        if (type == DFCT_ITEM)
        {
            player.Inventory.Consume((uint)cost.costItem, (int)amount, code);
        }
        else if (CurrencyOf(type) is { } currency)
        {
            Spend(currency, amount, code);
        }
        else
        {
            var paying = new CostPaying(player, type, (int)amount);
            player.Game.Raise(paying);
            Refusal.Unless(paying.IsPaid, code);
        }
    }

    /// <summary>Returns false for currencies that features own, such as amulet fragments.</summary>
    public bool CanPay(CostDetail cost) => cost.costItemType == (int)DFCT_ITEM
        ? player.Inventory.Count((uint)cost.costItem) >= cost.costItemCount
        : CurrencyOf((DRAWING_FORGE_COST_TYPE)cost.costItemType) is { } currency && this[currency] >= cost.costItemCount;

    /// <summary>Deducts every part of a price.</summary>
    public void Pay(List<CostDetail> costs) => costs.ForEach(cost => Pay(cost));

    /// <summary>Applies what the hero won or spent in a battle, without sending the hero an action.</summary>
    internal void Settle(CHARACTER_CASH_TYPE type, long difference)
    {
        if (difference != 0)
            Store(type, this[type] + difference);
    }

    private static CHARACTER_CASH_TYPE? CurrencyOf(DRAWING_FORGE_COST_TYPE type) => type switch
    {
        DFCT_GCASH => CCT_GCASH,
        DFCT_MCASH => CCT_MCASH,
        DFCT_TOKEN => CCT_TOKEN,
        DFCT_FCASH => CCT_FCASH,
        DFCT_GUILDCASH => CCT_GUILDCASH,
        _ => null,
    };

    private void Set(CHARACTER_CASH_TYPE type, long value)
    {
        var before = this[type];
        Store(type, value);

        // On a floor the new balance would wipe out the gold that the hero has found there.
        var isToldToHero = type == CCT_RCASH || (type == CCT_GCASH && player.IsResting());
        if (!isToldToHero)
            return;
        if (type == CCT_GCASH)
            player.Journey.goldFromServer += this[type] - before;
        var update = new ProtoC.Action.BODY.ServerUpdateUnitMoney { type = (byte)type, value = this[type] };
        player.Act(ActionType.AT_SERVER_UPDATE_UNIT_MONEY, update);
    }

    private void Store(CHARACTER_CASH_TYPE type, long value)
    {
        Balance(type) = (int)Math.Clamp(value, 0, int.MaxValue);
        player.Send(new P_SC_MoneyChange_Ntf { type = (byte)type, value = this[type] });
    }

    private ref int Balance(CHARACTER_CASH_TYPE type)
    {
        switch (type)
        {
            case CCT_GCASH: return ref player.Detail.gcash;
            case CCT_RCASH: return ref player.Detail.rcash;
            case CCT_MCASH: return ref player.User.Record.mcash;
            case CCT_TOKEN: return ref player.User.Record.tcash;
            case CCT_FCASH: return ref player.User.Record.fcash;
            case CCT_VCASH: return ref player.User.Record.vcash;
            case CCT_GUILDCASH: return ref player.User.Record.guildCash;
            default: throw new ArgumentOutOfRangeException(nameof(type));
        }
    }
}
