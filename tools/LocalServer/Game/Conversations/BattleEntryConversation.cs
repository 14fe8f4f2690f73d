using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;

namespace LocalServer.Game.Conversations;

/// <summary>The steps from one battle to the next (create, leave, enter, ready), and resuming a battle after a disconnect.</summary>
[Conversation]
public static class BattleEntryConversation
{
    internal const string FollowReason = "follow";

    private const uint MinMatchCount = 2;

    /// <summary>The action that brings a hero also has a head.</summary>
    private const int MaxHeroSize = BattleHost.MaxFrameSize - 100;

    public static P_BC_CreateBattle_Ack Create(Player player, P_CB_CreateBattle_Req request)
    {
        // On any other way, a refused player has a place to stay and can ask again himself.
        if (player.Seat == null && request.instanceType == (byte)DIFFICULTY_TYPE.DT_LOBBY)
            Hesitation.Check(player.Connection!, CB_CREATEBATTLE_REQ);
        if (BrokenDepartures.TakeUnsaved(player, request) is { } unsaved)
        {
            var answer = Create(player, unsaved);
            answer.Code = BattleCodes.Ok; // a camp can't be matched
            return answer;
        }

        var param = BattleParams.For(player, request);
        BrokenDepartures.KeepUntilSaved(player, request);
        var match = request.isMatch ? FindMatch(player, param) : null;
        var host = match ?? GuildBattleConversation.FindOpponents(player, param)
            ?? BrokenDepartures.FindDestination(player, request) ?? player.Game.Battles.Create(param);
        if (player.Seat is { State: SeatState.Playing or SeatState.Left } seat)
            seat.LeaveFor(host, KindOfLeave(seat, host), request.reason, leaveTeam: request.teamInfo.Count == 0);
        else
            Abandon(player, host);

        player.Game.Raise(new BattleCreated(player, request, host));
        return new()
        {
            Code = match == null ? BattleCodes.Ok : BattleCodes.Matched,
            battleID = host.ID,
            floor = request.floor,
            server = player.Game.Address,
        };
    }

    /// <summary>
    /// Follows a teammate or a friend. A player who was invited is told if the way is closed; any other impossible request
    /// is ignored, because the client would retry a refusal.
    /// </summary>
    public static P_BC_SetLoadingBattle_Ack Follow(Player player, P_CB_SetLoadingBattle_Req request)
    {
        Hesitation.Check(player.Connection!, CB_SETLOADINGBATTLE_REQ);
        return SendAfter(player, request);
    }

    internal static P_BC_SetLoadingBattle_Ack SendAfter(Player player, P_CB_SetLoadingBattle_Req request)
    {
        var host = player.Game.Battles.Find(request.battleID);
        if (player.Seat is not { CanAct: true } seat || host == seat.Host)
            return new();
        var isInvited = request.reason == FollowReason;
        if (isInvited && seat.Host.Type != BATTLEFIELD_TYPE.BFT_TEAMROOM && FindObstacle(host) is not 0 and var obstacle)
            return new() { code = player.Game.IsPlain ? (ushort)0 : obstacle }; // the client can't know the codes of another server
        if (host is null or { Type: BATTLEFIELD_TYPE.BFT_LOBBY })
            return new();

        player.Journey.inviterID = isInvited ? request.inviterUserID : 0;
        seat.LeaveFor(host, KindOfLeave(seat, host), request.reason, leaveTeam: isInvited && !IsInParty(player, host));
        return new();
    }

    public static void Enter(Player player, P_CB_EnterBattle_Req request)
    {
        Hesitation.Check(player.Connection!, CB_ENTERBATTLE_REQ, BattleCodes.Validating);
        Unseat(player.Seat);
        var journey = player.Journey;
        var host = player.Game.Battles.Find(journey.battleID);
        if (host == null || host.ID != request.battleID)
        {
            Redirect(player, host);
            return;
        }

        // The gains of the last leave never arrived. The client replays up to that leave, so that it reports them again.
        if (journey.leave is [var leave])
            host = host.CopyBefore(leave.frame, leave.recordLength);
        host.Enter(new Seat(host, GuildChampion.ChooseFor(host, player), request));
    }

    public static void Ready(Seat seat, P_CB_BattleReady_Ntf ready)
    {
        if (seat.State != SeatState.Loading)
            return;
        seat.Host.Start(seat);
        if (seat.Player.Journey.leave is [var leave])
        {
            seat.Act(ActionType.AT_UNIT_LEAVE_BATTLE, leave.action);
            return;
        }

        if (ready.putUnit)
            seat.Act(ActionType.AT_PUTUNIT, BuildHero(seat));
        if (!seat.Host.Game.IsPlain) // else the client asks for it
            seat.Player.UnlockHero();
        seat.Host.Game.Raise(new HeroReady(seat, ready.putUnit));
    }

    /// <summary>A team goes on once all of its members are ready. Their clients follow, except those that have lost the connection.</summary>
    public static void ExpectTeam(BattleCreated created)
    {
        var (leader, request, next) = created;
        if (next.IsResting || leader.Seat is not { Host: var host })
            return;
        foreach (var member in host.Visitors.Where(visitor => request.teamInfo.Contains(visitor.ID)))
        {
            if (member.Journey is { nextID: "" } journey && journey.battleID == host.ID)
                next.Expect(member);
        }
    }

    /// <summary>
    /// Sends a returning player after the team that has gone on meanwhile, even if nobody is there any more: a hero who waits at the
    /// exit can't be invited into another team.
    /// </summary>
    public static void FollowTeam(HeroReady ready)
    {
        var seat = ready.Seat;
        if (!seat.Host.Game.IsPlain && !ready.IsJoining && seat.Host.Game.Battles.Find(seat.Player.Journey.nextID) is { IsResting: false } next)
            seat.LeaveFor(next, KindOfLeave(seat, next), BattleReason.GO_NEXT, leaveTeam: false);
    }

    /// <summary>Waits until the hero stands on the floor, because the player would miss an earlier message.</summary>
    public static void ExplainRestart(HeroReady ready)
    {
        var player = ready.Seat.Player;
        if (!player.Journey.isRestarted || player.Game.IsPlain)
            return;
        player.Journey.isRestarted = false;
        player.Mailbox.Send(new MultilingualMailData { mailInfoID = MultilingualMailData.FLOOR_RESTARTED, isTake = true });
    }

    /// <summary>Only reports that the scene has loaded; <see cref="Ready"/> follows.</summary>
    public static void LoadFinished(Seat seat, P_CB_LoadBattleFinish_Ntf _) { }

    public static P_BC_LeaveBattle_Ack Leave(Player player, P_CB_LeaveBattle_Req _)
    {
        Unseat(player.Seat);
        return new() { Code = BattleCodes.Ok };
    }

    public static void OnCharacterLeft(CharacterLeft left) => Unseat(left.Seat);

    public static void OfferResume(WorldEntered entered)
    {
        var player = entered.User.FindChampion() is { Journey.battleID: not "" } champion ? champion : entered.User.LastPlayer;
        if (player == null || player.Game.Battles.Find(player.Journey.battleID) is not { IsResting: false } host)
            return;
        var last = new P_BC_LastBattleInfo_Ntf { characterIndex = (byte)player.Index, battleID = host.ID, address = player.Game.Address };
        entered.User.Send(last);
    }

    private static void Unseat(Seat? seat)
    {
        if (seat == null)
            return;
        seat.Host.Remove(seat);
        seat.Player.Game.Raise(new SeatLeft(seat));
    }

    /// <summary>Redirects a client that asks for a battle it has left to its current one, or to the camp.</summary>
    private static void Redirect(Player player, BattleHost? current)
    {
        if (current is not { Type: not BATTLEFIELD_TYPE.BFT_LOBBY })
        {
            player.Send(new P_BC_EnterBattle_Ack { Code = BattleCodes.Gone });
            return;
        }

        player.Send(new P_BC_LastBattleInfo_Ntf
        {
            characterIndex = (byte)player.Index,
            battleIDLoading = current.ID,
            addressLoading = player.Game.Address,
        });
        player.Send(new P_BC_EnterBattle_Ack { Code = BattleCodes.Moved });
    }

    /// <summary>Abandons the player's previous battle, discarding its gains, and heads for another.</summary>
    private static void Abandon(Player player, BattleHost destination)
    {
        Unseat(player.Seat);
        var journey = player.Journey;
        if (player.Game.Battles.Find(journey.battleID) is { } old && old != destination && journey.leave.Count == 0)
            old.Evict(player);
        journey.MoveTo(destination.ID);
        destination.Visitors.Add(player);
    }

    private static LeaveKind KindOfLeave(Seat from, BattleHost to) => (from.Host.Type, to.Type) switch
    {
        (BATTLEFIELD_TYPE.BFT_LOBBY, _) => LeaveKind.Transport,
        (_, BATTLEFIELD_TYPE.BFT_LOBBY) => LeaveKind.Home,
        (BATTLEFIELD_TYPE.BFT_TEAMROOM, _) => TeamRoom.IsDeparture(from, to) ? LeaveKind.WholeTeam : LeaveKind.Transport,
        _ => LeaveKind.NextFloor,
    };

    /// <summary>Returns why a guest can't join a battle any more, as a code of the answer; 0 if it can.</summary>
    private static ushort FindObstacle(BattleHost? host)
    {
        if (host is null or { Type: BATTLEFIELD_TYPE.BFT_LOBBY })
            return SetLoadingBattleCommand.GONE;
        if (host.Type is not (BATTLEFIELD_TYPE.BFT_TEAMROOM or BATTLEFIELD_TYPE.BFT_TEAMRAID))
            return 0;
        if (host.Type == BATTLEFIELD_TYPE.BFT_TEAMROOM && new TeamRoom(host).HasLeft)
            return SetLoadingBattleCommand.DEPARTED;
        var team = new RaidTeam(host);
        if (team.IsDeserted)
            return SetLoadingBattleCommand.GONE;
        return team.IsFull ? SetLoadingBattleCommand.FULL : (ushort)0;
    }

    private static BattleHost? FindMatch(Player player, BattleBuildParam wanted)
    {
        var capacity = Math.Max(MinMatchCount, FloorInfoReader.getInstance().getDetailInfo(wanted.difficulty, wanted.floor).matchCount);
        return player.Game.Battles.Open.FirstOrDefault(host =>
            host.Type == BATTLEFIELD_TYPE.BFT_ADVENTURE && host.Param.body.adventure.allowMatch
            && (host.Param.difficulty, host.Param.floor) == (wanted.difficulty, wanted.floor)
            && host.Seats.Any(seat => seat.CanAct)
            && host.Visitors.Count < capacity && host.Visitors.All(visitor => visitor.User != player.User));
    }

    private static bool IsInParty(Player player, BattleHost host) =>
        host.Type == BATTLEFIELD_TYPE.BFT_ADVENTURE && host.Param.body.adventure.teamInfo.Contains(player.ID);

    private static ProtoC.PutUnit BuildHero(Seat seat)
    {
        var (player, journey) = (seat.Player, seat.Player.Journey);
        if (seat.Host.IsResting)
        {
            player.Inventory.DropUnbound();
            player.Inventory.RefillCurseBottles();
        }
        else
        {
            GuildBattleConversation.Charge(player);
            player.Inventory.RememberOutfit();
        }

        var hero = player.ToHero();
        hero.demandQuality = seat.Entry.demandQuality;
        hero.tutorialFlagMask = seat.Entry.tutorialFlagMask;
        hero.joinTeam = (byte)(IsInParty(player, seat.Host) ? 1 : 0);
        hero.inviterUserID = journey.inviterID;
        hero.battleData = journey.carriedState;
        (journey.inviterID, journey.goldFromServer) = (0, 0);
        MailExcess(player, hero);
        return hero;
    }

    /// <summary>A hero travels in one message. What is too much for it leaves the bags by mail, the bulkiest items first.</summary>
    private static void MailExcess(Player player, ProtoC.PutUnit hero)
    {
        var excess = Wire.SizeOf(hero) - MaxHeroSize;
        List<Item> mailed = [];
        foreach (var item in hero.bag.OrderByDescending(item => item.isBind).ThenByDescending(Wire.SizeOf))
        {
            if (excess <= 0)
                break;
            excess -= Wire.SizeOf(item);
            hero.bag.Remove(item);
            player.Inventory.Store(Slot.InBag(item), null);
            mailed.Add(item);
        }
        player.Mailbox.SendItems(MultilingualMailData.OVERFLOW, mailed);
        if (excess > 0)
            hero.battleData = new TinyBinary { m_buff = [] };
    }
}
