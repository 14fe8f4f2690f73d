using System.Text;

namespace LocalServer.Game.Conversations;

/// <summary>The corpse of the last hero who died on a floor appears in every new battle there, until it is looted.</summary>
[Conversation]
public static class CorpseConversation
{
    public static P_BC_SaveCorpse_Ack Start(Validator validator, P_CB_SaveCorpse_Req corpse)
    {
        var hero = validator.Hero;
        hero.Findings.Add(player => new HeroDied(player, corpse.difficulty, corpse.floor, hero.Corpse));
        return new();
    }

    /// <summary>Read by hand: a piece may end inside a character, and four zero bytes follow it.</summary>
    [Handles(CB_SAVECORPSE_NTF)]
    public static void Append(Validator validator, Message piece) => validator.Hero.Corpse.AddRange(piece.TakeRest().AsSpan(..^sizeof(int)));

    public static void Keep(HeroDied death) => CorpseOn(death.Player.Game, death.Difficulty, (uint)death.Floor).text = death.Corpse;

    public static void Lay(BattleCreating creating)
    {
        var param = creating.Param;
        if ((BATTLEFIELD_TYPE)param.type != BATTLEFIELD_TYPE.BFT_ADVENTURE)
            return;
        var corpse = CorpseOn(creating.Player.Game, param.difficulty, param.floor);
        (param.corpse, param.body.adventure.corpseSize) = (corpse.Text, (uint)corpse.text.Count);
    }

    /// <summary>Doesn't remove a newer corpse on the same floor.</summary>
    public static void Loot(Seat seat, P_CB_DestroyCorpse_Ntf _)
    {
        var param = seat.Host.Param;
        var corpse = CorpseOn(seat.Host.Game, param.difficulty, param.floor);
        if (corpse.Text == param.corpse)
            corpse.text = [];
    }

    private static FloorCorpse CorpseOn(GameServer game, byte difficulty, uint floor) =>
        game.Store.Get<FloorCorpse>($"floor/{difficulty}/{floor}");
}

[Record]
public sealed partial class FloorCorpse
{
    public List<byte> text = []; // UTF-8; empty if there is no corpse

    public string Text => Encoding.UTF8.GetString([.. text]);
}
