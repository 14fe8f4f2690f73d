/*
 * Teaches, activates and resets a character's talents, which are kept in the Talents section. Each
 * change is first made in that section and then sent to the hero as an action, so the two stay in
 * step. A hero that joins a battle gets its lists from the same section through AddTalents. Trees
 * are numbered from 1 in the talent data, but the active tree is stored as an index from 0.
 */
using brav.vrk.handbook;
using brav.vrk.talent;

namespace LocalServer.Game.Conversations;

/// <summary>A character's talents. Every change reaches the hero as an action.</summary>
[Conversation]
public static class TalentConversation
{
    private const uint ResetPriceID = 1;

    public static void GetTalentData(Player player, P_CS_GetTalentData_Req _)
    {
        var talents = player.Section<Talents>();
        player.Send(new P_SC_GetTalentData_Ack { count = (uint)talents.learned.Count, currentTreeIndex = talents.treeIndex });
        player.User.SendInBatches(talents.learned, batch => new P_SC_GetTalentData_Ntf { datas = batch });
    }

    public static P_SC_AddTalent_Ack AddTalent(Player player, P_CS_AddTalent_Req request)
    {
        NeedOpenTree(player, request.treeID);
        var learned = player.Section<Talents>().learned;
        var detail = TalentTreeInfoReader.getInstance().getTalentDetail(request.treeID, request.talentID) ?? throw new Refusal();
        var talent = learned.FindOrAdd(
            entry => entry.treeID == request.treeID && entry.talentID == request.talentID,
            () => new TalentData { treeID = request.treeID, talentID = request.talentID });

        // Raised before the checks, because they judge the new state. If 5 points are earned and
        // the learned talents now cost 6, the step is refused.
        talent.level++;
        // A level beyond the last one has no row, which makes this the upper limit.
        var reached = TalentInfoReader.getInstance().getLevelInfo(talent.talentID, talent.level) ?? throw new Refusal();
        var pool = TalentControl.getPool(talent.treeID, talent.talentID);
        // Points are counted per pool, so those earned for one pool can't pay for a talent of
        // another.
        Refusal.If(TalentControl.getSpentCount(learned, pool) > player.Section<Prayers>().Earned(pool));
        Refusal.Unless(player.Meets(reached.conditions) && detail.conditions.All(condition => Holds(player, condition)));
        player.Act(ActionType.AT_TALENT_LEVEL_UP, new ProtoC.Action.BODY.ServerTalentLevelUp { data = talent });
        return new();
    }

    public static P_SC_UseTalent_Ack UseTalent(Player player, P_CS_UseTalent_Req request)
    {
        // The request has an index and the check needs an ID: index 0 stands for tree 1.
        NeedOpenTree(player, request.treeIndex + 1);
        player.Section<Talents>().treeIndex = (int)request.treeIndex;
        TellActiveTree(player);
        return new();
    }

    public static P_SC_ResetTalentTree_Ack Reset(Player player, P_CS_ResetTalentTree_Req _)
    {
        var learned = player.Section<Talents>().learned;
        // With nothing to reset, the player is turned away before paying.
        Refusal.If(learned.Count == 0);
        player.Wallet.Pay(TalentResetReader.getInstance().getItem(ResetPriceID)?.costs ?? throw new Refusal());
        learned.Clear();
        player.Act(ActionType.AT_TALENT_RESET, new ProtoC.Action.BODY.ServerTalentReset());
        // The reset action also clears the hero's active tree, which the character keeps.
        TellActiveTree(player);
        return new();
    }

    public static void AddTalents(HeroJoining joining)
    {
        var talents = joining.Player.Section<Talents>();
        joining.Hero.currentTreeIndex = talents.treeIndex;
        joining.Hero.currentTalentList = talents.OfActiveTree();
        // Yellow talents of the other trees are passed on separately; those of the active tree are
        // excluded because they are already in the current list.
        joining.Hero.yellowTalentList = [.. talents.learned.Except(joining.Hero.currentTalentList).Where(IsYellow)];
    }

    private static bool IsYellow(TalentData talent) =>
        TalentInfoReader.getInstance().getItem(talent.talentID)?.type == (uint)TALENT_TYPE.TT_YELLOW;

    /// <summary>
    /// Sends the whole list of the active tree, not a difference, so it also restores the hero
    /// after a reset.
    /// </summary>
    private static void TellActiveTree(Player player)
    {
        var talents = player.Section<Talents>();
        player.Act(ActionType.AT_USE_TALENT,
            new ProtoC.Action.BODY.ServerUseTalent { treeIndex = talents.treeIndex, dataList = talents.OfActiveTree() });
    }

    private static void NeedOpenTree(Player player, uint treeID)
    {
        var unlocked = HandBookControl.countUnlocked(player.User.Section<HandBook>().words, treeID);
        // For a tree without a row the comparison with null is false, so an unknown tree is
        // refused like a locked one.
        Refusal.Unless(unlocked >= TalentTreeInfoReader.getInstance().getItem(treeID)?.needUnlockCount);
    }

    /// <summary>
    /// An unknown kind of condition counts as unmet, which keeps the talent locked.
    /// </summary>
    private static bool Holds(Player player, PreviousCondition condition) => (PREVIOUSCONDITION_TYPE)condition.type switch
    {
        PREVIOUSCONDITION_TYPE.PCT_TALENT => player.Section<Talents>().learned.Exists(
            talent => talent.talentID == condition.body.talent.talentID && talent.level >= condition.body.talent.level),
        PREVIOUSCONDITION_TYPE.PCT_USERLEVEL => player.Detail.level >= condition.body.userLevel.level,
        _ => false,
    };
}

[Record]
public sealed partial class Talents
{
    public List<TalentData> learned = [];
    public int treeIndex = TalentControl.NO_TREE;

    /// <summary>
    /// Tree index 2 selects the talents with treeID 3. The result is a new list, but it shares its
    /// entries with learned.
    /// </summary>
    public List<TalentData> OfActiveTree() => learned.FindAll(talent => talent.treeID == treeIndex + 1);
}
