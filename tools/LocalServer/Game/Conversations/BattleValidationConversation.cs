/*
 * Turns booked leaves into queue entries, has validators recompute them and raises the rewards
 * that follow. Enqueue adds a leave, HandOut assigns its battle to a validator, and Download sends
 * the record. The validator then reports hero by hero: StartHero adds a report, and the later
 * messages add fingerprints and findings to validator.Hero. Findings are functions that wait for
 * Settle, which matches each hero with a queued leave, decides about the pass and only then raises
 * their events.
 */
namespace LocalServer.Game.Conversations;

/// <summary>
/// Hands battles to validators and settles their reports. A battle is validated after each leave, so a report may
/// repeat earlier leaves; only those in the <see cref="ValidationQueue"/> count.
/// </summary>
[Conversation]
public static class BattleValidationConversation
{
    /// <summary>A validator doesn't report a failure; it just asks for the next battle.</summary>
    private const int MaxAttempts = 2;

    private const int ParticipationRank = 0;

    /// <summary>The time, the direction and the size that precede a recorded message.</summary>
    private const int RecordHeadSize = 13;

    /// <summary>The first claim also tells that teammates who have lost the connection have passed.</summary>
    public static void NotePass(ActionTaken taken)
    {
        if (taken.Action.type != (byte)ActionType.AT_BATTLE_PASS)
            return;
        var (host, journey) = (taken.Seat.Host, taken.Seat.Player.Journey);
        // Set only for the player who sent the action, even if the pass frame is known already.
        // The frame below goes to all occupants, and the first claim fixes it.
        journey.claimsPass = true;
        if (journey.passFrame > 0)
            return;
        foreach (var hero in host.Occupants)
            hero.Journey.passFrame = host.Record.Frame;
    }

    public static void Enqueue(GainsBooked booked)
    {
        if (booked.Host.IsResting)
            return;
        // The frame is part of the key by which Settle finds the entry, so two leaves of one
        // battle by the same player, say at frames 500 and 900, stay separate.
        QueueOf(booked.Host.Game).Add(new()
        {
            battleID = booked.Host.ID,
            userID = booked.Player.ID,
            characterIndex = (byte)booked.Player.Index,
            frame = booked.Gains.Totals.frameNum,
            fingerprints = booked.Gains.Fingerprints,
            claimsPass = booked.Player.Journey.claimsPass,
        });
    }

    public static P_BC_ValidateBattle_Ack HandOut(Validator validator, P_CB_ValidateBattle_Req _)
    {
        var (game, queue) = (validator.Game, QueueOf(validator.Game));
        var unstored = game.Memory<UnstoredReports>();
        // These battles were validated, but their reports couldn't be stored, so their attempts
        // start again from 0.
        foreach (var leave in queue.Where(leave => unstored.Contains(leave.battleID)))
            leave.attempts = 0;
        // Cleared only after the commit: if this request is rolled back, the battles stay noted
        // and the next request resets their attempts.
        game.AfterCommit(unstored.Clear);
        // Asking again gives up the previous battle, settled or not. The attempts counted for it
        // remain.
        validator.Assign("");
        // Leaves whose battle no other validator holds. The copy is needed because the loop below
        // removes entries from the queue.
        var free = queue.Where(leave => game.Validators.All(other => other.BattleID != leave.battleID)).ToList();
        // The first hand-out makes attempts 1 and the second makes it 2. If no report has settled
        // the leave by the next request, it is dropped here.
        foreach (var failed in free.Where(leave => leave.attempts >= MaxAttempts))
        {
            game.Log($"Battle {failed.battleID}: the leave of player {failed.userID} could not be validated.");
            queue.Remove(failed);
            // A claimed pass is still raised for a recorded battle that is outdated. Otherwise the
            // log line is all that remains of the leave.
            if (failed.claimsPass && game.Battles.FindRecorded(failed.battleID) is { IsOutdated: true } host)
                game.Raise(new PassTrusted(PlayerOf(game, failed), host, failed.frame));
        }
        // The leaves just removed are still in this list, but their attempts keep them from being
        // chosen.
        if (free.Find(leave => leave.attempts < MaxAttempts) is not { } next)
            return new() { code = Refusal.Failed };

        validator.Assign(next.battleID);
        // One run covers all queued leaves of the battle, so each is charged. It happens at the
        // hand-out because a failure would never be reported.
        foreach (var leave in queue.Where(leave => leave.battleID == next.battleID))
            leave.attempts++;
        // Counts the other waiting battles, not leaves: with leaves of A, A and B in the queue,
        // handing out A gives 2 - 1 = 1.
        return new() { battleID = next.battleID, totalCount = queue.DistinctBy(leave => leave.battleID).Count() - 1 };
    }

    /// <summary>Also serves the replay scene, which connects to the players' port.</summary>
    public static P_BC_DownloadBattle_Ack Download(Connection connection, P_CB_DownloadBattle_Req request)
    {
        var host = connection.Game.Battles.FindRecorded(request.battleID) ?? throw new Refusal();
        host.Record.SendTo(connection);
        return new();
    }

    public static void StartHero(Validator validator, P_CB_ValidateGain_Ntf hero) => validator.Heroes.Add(new(hero));

    public static void AddGain(Validator validator, P_CB_ValidateGainData_Ntf gain)
    {
        // After the record head come two bytes that are skipped, then the message ID, which is
        // thus at offset 15 of the data.
        var message = gain.data.m_buff.AsSpan(RecordHeadSize);
        var id = BitConverter.ToUInt16(message[sizeof(ushort)..]);
        // The closing request is left out because the player's side takes no fingerprint of it
        // either; with it, the two lists would never match.
        if (id != CB_BATTLEGAINSEND_REQ)
            validator.Hero.Fingerprints.Add(new Packet(id, [.. message[Types.NETWORK_MSG_HEADER..]]).Fingerprint);
    }

    /// <summary>
    /// Nothing to do yet, since the fingerprints are compared in Settle.
    /// </summary>
    public static void EndGains(Validator validator, P_CB_ValidateGainFinish_Ntf _) { }

    /// <summary>
    /// The finding takes the player as an argument because the player is only built in Settle, from
    /// the queued leave.
    /// </summary>
    public static void KillBoss(Validator validator, P_CS_KillBoss_Ntf kill) =>
        validator.Hero.Findings.Add(player => new BossKilled(player, kill.bossID));

    public static void PassHunt(Validator validator, P_CS_HuntingPass_Ntf pass) =>
        validator.Hero.Findings.Add(player => new HuntPassed(player, pass));

    public static void PassChallenge(Validator validator, P_CS_PassEndless_Ntf pass) =>
        validator.Hero.Findings.Add(player => new ChallengePassed(player, pass));

    public static void PassRaid(Validator validator, P_CS_InstanceResult_Ntf result) =>
        validator.Hero.Findings.Add(player => new RaidPassed(player, result));

    /// <summary>
    /// Comes for every hero. One that hasn't passed is ranked last, which is also the first place if it was alone. So it has only
    /// taken part, and not even that if it left alive.
    /// </summary>
    public static void PassActivity(Validator validator, P_CS_PassActivityInstance_Ntf pass)
    {
        var hero = validator.Hero;
        // Must be evaluated late: Settle sets HasPassed just before it runs the findings. A null
        // result raises nothing.
        hero.Findings.Add(player =>
        {
            if (!hero.HasPassed)
                pass.passActivityData.rank = ParticipationRank;
            return hero.HasPassed || hero.HasDied ? new ActivityInstancePassed(player, pass) : null;
        });
    }

    public static void FinishGuildBattle(Validator validator, P_CS_GuildBattleResult_Ntf result) =>
        validator.Hero.Findings.Add(player => new GuildBattleFinished(player, result));

    public static void ReportItems(Validator validator, P_CS_BattleGainReport_Ntf report) =>
        validator.Hero.Findings.Add(player => new ItemsEarned(player, report));

    /// <summary>Meant for the operator's statistics, which this server doesn't keep.</summary>
    public static void ReportBossDrops(Validator validator, P_CB_BossDrop_Ntf _) { }

    public static void Settle(Validator validator, P_CB_ValidateBattleFinish_Ntf _)
    {
        // The ID is copied because the validator's own is emptied at the end, and the rollback
        // handler may need it after that.
        var (game, battleID, queue) = (validator.Game, validator.BattleID, QueueOf(validator.Game));
        game.OnRollback(() =>
        {
            // Only a lack of storage excuses the attempt. After any other rollback it stays
            // counted.
            if (!game.CanStore)
                game.Memory<UnstoredReports>().Add(battleID);
        });
        foreach (var hero in validator.Heroes)
        {
            // A report for frame 900 may repeat the leave at frame 500, which was removed when it
            // was settled. It finds no entry and is skipped, so nothing is rewarded twice.
            if (queue.Find(leave => (leave.battleID, leave.userID, leave.frame) == (validator.BattleID, hero.UserID, hero.Frame)) is not { } due)
                continue;
            queue.Remove(due);
            LogDifference(validator, due, hero);
            // Without a claim the hero hasn't passed, whatever the validator found. This must
            // precede the findings, since PassActivity's reads it.
            hero.HasPassed = due.claimsPass && !hero.HasFalsePass;
            var (player, isRefuted) = (PlayerOf(game, due), due.claimsPass && hero.HasFalsePass);
            // For an outdated battle the validator's refutation doesn't count: the claim stands,
            // and the findings are dropped.
            if (isRefuted && game.Battles.FindRecorded(due.battleID) is { IsOutdated: true } host)
            {
                game.Raise(new PassTrusted(player, host, due.frame));
                continue;
            }

            foreach (var finding in hero.Findings)
            {
                if (finding(player) is { } found)
                    game.Raise(found);
            }
            // A claim ends as either confirmed or refuted; a leave without a claim raises neither.
            if (hero.HasPassed)
                game.Raise(new PassConfirmed(player, due.battleID));
            else if (isRefuted)
                game.Raise(new PassRefuted(player, due.battleID));
        }
        // Frees the battle, so that leaves queued in the meantime can be handed out.
        validator.Assign("");
    }

    public static void CountBoss(BossKilled kill)
    {
        var (player, bossID) = kill;
        // One list belongs to the character and one to the user, so a boss can be new to the first
        // and known to the second.
        foreach (var bosses in (List<int>[])[player.Detail.killBossList, player.User.Record.killBossList])
        {
            if (!bosses.Contains(bossID))
                bosses.Add(bossID);
        }
        player.Send(new P_SC_KillBoss_Ntf { bossID = bossID });
        if (player.Seat is { Host.IsResting: true })
            player.Act(ActionType.AT_KILL_BOSS, new ProtoC.Action.BODY.ServerAddKillBoss { bossID = bossID });
    }

    /// <summary>
    /// Built from the stored IDs instead of a connection, so a leave can be settled while its
    /// player is offline.
    /// </summary>
    private static Player PlayerOf(GameServer game, ValidationQueue.Leave leave) => new(new User(game, leave.userID), leave.characterIndex);

    private static List<ValidationQueue.Leave> QueueOf(GameServer game) => game.Section<ValidationQueue>().leaves;

    private static void LogDifference(Validator validator, ValidationQueue.Leave reported, HeroReport computed)
    {
        // The order counts here, but the log shows set differences. If only the order or the
        // repeats differ, both logged lists are empty. A difference is logged and doesn't hold
        // back the findings.
        if (reported.fingerprints.SequenceEqual(computed.Fingerprints))
            return;
        validator.Game.Log($"Battle {reported.battleID}: the gains of player {reported.userID} differ from the validator's. "
            + $"Reported: {string.Join(' ', reported.fingerprints.Except(computed.Fingerprints))}. "
            + $"Computed: {string.Join(' ', computed.Fingerprints.Except(reported.fingerprints))}.");
    }

    /// <summary>The battles whose reports a full disk had no space for. That doesn't count as a failure of the validator.</summary>
    private sealed class UnstoredReports : HashSet<string>;
}
