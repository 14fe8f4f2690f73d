/*
 * Gathers what a client reports about its hero on leaving a battle, then applies it in one go.
 * Start opens a Gains object in the connection's memory, the save messages fill it in any order,
 * and End books it, raises GainsBooked and moves the journey on. Until Start has come, and again
 * after End, a save message is refused. Each message also leaves a fingerprint, and
 * BattleValidationConversation later compares the list with a validator's.
 */
namespace LocalServer.Game.Conversations;

/// <summary>Collects a hero's gains and books them, once for each leave.</summary>
[Conversation]
public static class BattleGainConversation
{
    /// <summary>
    /// A second Start discards whatever was collected before it. The totals are themselves the
    /// first message to be noted.
    /// </summary>
    public static void Start(Player player, P_CB_BattleGainsStart_Ntf totals) => (UploadOf(player).Gains = new Gains(totals)).Note(totals);

    public static void SaveItem(Player player, P_CS_SaveItem_Ntf change) => GainsOf(player).Items.Add(Note(player, change));

    public static void SaveSkills(Player player, P_CB_SaveEquipedSkill_Ntf saved) => GainsOf(player).Skills = Note(player, saved).skills;

    public static void SaveAttributePoints(Player player, P_CB_SaveIncreaseData_Ntf saved) =>
        GainsOf(player).AttributePoints = Note(player, saved).increaseData;

    public static void SaveWeights(Player player, P_CB_UnitWeightInfo_Ntf weights) => GainsOf(player).Weights = Note(player, weights);

    /// <summary>Kept as bytes, because parsing the state would create battle controls.</summary>
    [Handles(CB_UNITBATTLEDATA_NTF)]
    public static void SaveHeroState(Player player, Message message)
    {
        var gains = GainsOf(player);
        message.ReadFromClient(gains.HeroState);
        // Added by hand, since this message doesn't pass through Note. The list's order matters,
        // because the later comparison is by sequence.
        gains.Fingerprints.Add(Packet.Of(CB_UNITBATTLEDATA_NTF, gains.HeroState.dump).Fingerprint);
    }

    /// <summary>Without an open leave the gains have been applied already, so a repeat succeeds and changes nothing.</summary>
    public static P_BC_BattleGainsEnd_Ack End(Player player, P_CB_BattleGainsEnd_Req _)
    {
        Hesitation.Check(player.Connection!, CB_BATTLEGAINSEND_REQ);
        var journey = player.Journey;
        if (player.Seat is not { State: SeatState.Left } seat || journey.leave is not [var leave])
            return new();

        var gains = GainsOf(player);
        gains.Book(player, seat.Host);
        // Raised before the journey moves on, so that a handler such as Enqueue reads claimsPass
        // as it stood for the battle just left.
        player.Game.Raise(new GainsBooked(player, seat.Host, gains));

        // A leave action that the client created has no destination.
        var next = leave.action.battleID == journey.nextID ? player.Game.Battles.Find(journey.nextID) : null;
        // The hero's state is carried over only between two battles that aren't resting. From or
        // to a resting one, or without a known destination, null is passed.
        var isNextFloor = !seat.Host.IsResting && next is { IsResting: false };
        journey.MoveTo(next?.ID ?? "", isNextFloor ? gains.HeroState.m_buff : null);
        next?.Save();
        UploadOf(player).Gains = null;
        return new();
    }

    private static Upload UploadOf(Player player) => player.Connection!.Memory<Upload>();

    private static Gains GainsOf(Player player) => UploadOf(player).Gains ?? throw new Refusal();

    private static T Note<T>(Player player, T message) where T : Packable => GainsOf(player).Note(message);

    private sealed class Upload
    {
        public Gains? Gains { get; set; }
    }
}
