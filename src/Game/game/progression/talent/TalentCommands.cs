using brav.vrk.account;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item;
using brav.vrk.item.command;
using brav.vrk.talent.e;

namespace brav.vrk.talent.command;

/// <summary>A request that changes talents or prayers. A refusal travels in the event and doesn't empty the queue.</summary>
public abstract class TalentCommand<E> : SessionCommand where E : TalentAnswerEvent, new()
{
    /// <summary>Applies the accepted change here rather than in the screen, which may be closed by now.</summary>
    protected abstract void apply(Character owner);

    protected virtual void fill(E answer) { }

    protected void complete(int code)
    {
        if (code == 0 && character != null)
            apply(character);
        EventModule.raise<E>(answer =>
        {
            answer.code = code;
            fill(answer);
        });
        finish(true);
    }
}

public sealed class SelectTreeCommand(uint treeIndex) : TalentCommand<FinishSelectTreeEvent>
{
    public override void start()
    {
        session.doSelectTree(treeIndex);
        onAnswer<P_SC_UseTalent_Ack>(ack => complete(ack.code));
    }

    protected override void apply(Character owner) => owner.talentControl.selectedTreeIndex = (int)treeIndex;
}

public sealed class TalentLvUpCommand(uint treeID, uint talentID) : TalentCommand<FinishLvUpTalentEvent>
{
    public override void start()
    {
        session.doLvUpTalent(treeID, talentID);
        onAnswer<P_SC_AddTalent_Ack>(ack => complete(ack.code));
    }

    protected override void apply(Character owner)
    {
        TalentControl talents = owner.talentControl;
        talents.levelUp(treeID, talentID);
        LevelInfo? reached = TalentInfoReader.getInstance().getLevelInfo(talentID, talents.getLevelByID(treeID, talentID));
        talents.decLeftPointByTreeID(TalentControl.getPool(treeID, talentID), reached?.needCount ?? 0);
    }
}

public sealed class TalentResetCommand : TalentCommand<FinishResetTalentEvent>
{
    public override void start()
    {
        session.doResetTalent();
        onAnswer<P_SC_ResetTalentTree_Ack>(ack => complete(ack.code));
    }

    protected override void apply(Character owner) => owner.talentControl.resetValue();
}

/// <summary>A prayer for the equipment with the given item id.</summary>
public abstract class BasePrayCommand(PrayCommandType type, uint itemID) : TalentCommand<FinishPrayEvent>
{
    protected uint m_itemID => itemID;

    protected override void apply(Character owner) => owner.prayControl.addCount(itemID);

    protected override void fill(FinishPrayEvent answer) => answer.type = type;
}

/// <summary>Waits until the hero's bags are up to date, and prays only if the offerings are still there.</summary>
public sealed class StartPrayCommand(BasePrayCommand prayer, params ChosenItem[] offerings) : ItemCommand(offerings)
{
    protected override void excute()
    {
        AssetsCommandModule.getInstance().insertCommand(prayer); // before all that waits, which could move the offerings
        finish(true);
    }
}

/// <summary>Gives up a piece of equipment for a point. Needs a <see cref="StartPrayCommand"/>, which locates it.</summary>
public sealed class PrayCommand(ChosenItem equip, uint itemID) : BasePrayCommand(PrayCommandType.Common, itemID)
{
    public override void start()
    {
        session.doPray(equip.bagType, (uint)equip.bagIndex, (uint)equip.pos);
        onAnswer<P_SC_PrayEquip_Ack>(ack => complete(ack.code));
    }
}

/// <summary>The tutorial's free prayer. Even a refusal ends the lesson, because the panel offers nothing else until then.</summary>
public sealed class PrayGuideCommand(uint itemID) : BasePrayCommand(PrayCommandType.Guide, itemID)
{
    public override void start()
    {
        session.doPrayGuide();
        onAnswer<P_SC_PrayGuide_Ack>(ack =>
        {
            TutorialControl.finishTutorialCommand((byte)TUTORIAL_FLAG.TF_TALENT_PRAY);
            complete(ack.code);
        });
    }
}

/// <summary>
/// Spends a stone in place of the equipment, which is named by its id alone if <paramref name="equip"/> is null. Needs a
/// <see cref="StartPrayCommand"/>, which locates both.
/// </summary>
public sealed class PrayUseItemCommand(uint equipID, ChosenItem? equip, ChosenItem stone) : BasePrayCommand(PrayCommandType.UseItem, equipID)
{
    public override void start()
    {
        session.doUseItemPray(equip?.bagType ?? 0, stone.bagType, m_itemID, equip?.found, stone.found);
        onAnswer<P_SC_PrayItem_Ack>(ack => complete(ack.code));
    }
}
