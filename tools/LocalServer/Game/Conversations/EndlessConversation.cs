namespace LocalServer.Game.Conversations;

[Conversation]
public static class EndlessConversation
{
    public static P_SC_GetEndlessData_Ack GetEndlessData(Player player, P_CS_GetEndlessData_Req _)
    {
        var climb = EndlessClimb.Of(player.User);
        return new() { data = climb.Describe(player.Game.Clock), passDataList = climb.passes };
    }

    public static P_SC_TakeFirstKillReward_Ack TakeFirstKillReward(Player player, P_CS_TakeFirstKillReward_Req request)
    {
        var pass = EndlessClimb.Of(player.User).FindPass(request.checkPoint);
        Refusal.If(pass == null || pass.isTakeReward);
        pass.isTakeReward = true;
        return new() { itemVersion = Grant(player, LevelOf(pass.checkPoint).firstRewardList) };
    }

    public static P_SC_TakeWeekReward_Ack TakeWeekReward(Player player, P_CS_TakeWeekReward_Req _)
    {
        var reached = EndlessClimb.Of(player.User).TakeReward(player.Game.Clock) ?? throw new Refusal();
        var (level, subItem) = EndlessInfoReader.getInstance().findLastPassed(reached) ?? throw new Refusal();
        return new() { itemVersion = Grant(player, level.subItems[subItem - 1].weekRewards) };
    }

    public static void RecordPass(ChallengePassed passed)
    {
        var (player, result) = passed;
        if (result.endlessdata.subItem == 0)
            return;
        EndlessClimb.Of(player.User).Add(result, player.Game.Clock);

        // The client answers with a request that needs a selected character. Before that, it hasn't loaded the records yet.
        player.User.Connection?.Player?.Send(new P_SC_PassEndless_Ntf { useTime = result.useTime, endlessdata = result.endlessdata });
    }

    /// <summary>Assumes that the hero has kept its weapons.</summary>
    public static void CountTrusted(PassTrusted trusted)
    {
        var (player, host, frame) = trusted;
        if (host.Type != BATTLEFIELD_TYPE.BFT_CHALLENGE)
            return;
        var checkPoint = (int)EndlessInfoReader.getInstance().findRaidID(host.Param.floor);
        var weapon = (byte)EquipControl.getCombineWeaponType(
            player.Inventory.Find(Slot.Worn(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)), player.Inventory.Find(Slot.Worn(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON)));
        player.Game.Raise(new ChallengePassed(player, new()
        {
            useTime = frame * BattleHost.FrameTime / 1000,
            weaponType = weapon,
            weaponRankType = weapon,
            endlessdata = new() { checkPoint = checkPoint, subItem = (byte)LevelOf(checkPoint).subItems.Count },
        }));
    }

    private static EndlessInfo LevelOf(int checkPoint) => EndlessInfoReader.getInstance().findEndlessInfo((uint)checkPoint)!;

    /// <returns>The new item version.</returns>
    private static int Grant(Player player, List<int> rewardGroups)
    {
        var inventory = player.InventoryInCamp();
        player.Rewards.Grant(rewardGroups);
        return inventory.Version;
    }
}
