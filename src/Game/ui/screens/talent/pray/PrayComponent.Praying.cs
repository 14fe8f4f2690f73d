/*
 * Carries a prayer from the button to its last effect. onPray checks the offering and ask picks
 * the question that fits the tutorial, a common or a special prayer; the answer sends a command
 * through m_request. After a success, startFinishPrayDuty plays the effects and refreshes the
 * panel. m_prayedItemID is set in onPray and links these steps, as both the stone command and the
 * effects read it.
 */
using brav.vrk.item;
using brav.vrk.talent;
using brav.vrk.talent.command;
using brav.vrk.talent.e;
using Engine;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.battle;

namespace game.ui.uidata.talent;

// From the pray button to the end of the effects.
internal sealed partial class PrayComponent
{
    /// <summary>The equipment that the last prayer was for.</summary>
    private uint m_prayedItemID;

    /// <summary>Plays a successful prayer's effects, and shows what it has changed.</summary>
    public IEnumerator<Wait> startFinishPrayDuty(PrayCommandType type)
    {
        // The answer can come after the screen was closed and opened again.
        if (!m_request.isHeld || m_itemData is not { } spent)
        {
            updateTalentCount();
            yield break;
        }

        // Keeps isLocked true through the waits below, even if the request is released meanwhile.
        m_isPlayingEffect = true;
        if (type != PrayCommandType.UseItem)
            m_grid.remove(spent);
        UIParticle.playParticle(m_slot.getGo(), UIParticle.Type.ACTIVE);
        yield return Wait.Seconds(UIParticle.duration);

        // Without a character the comparison with null is false, so nothing flies.
        bool isComplete = LocalPlayer.character?.prayControl.getCountByID(m_prayedItemID) >= PrayControl.MAX_PRAY_CNT;
        // The flight starts while the slot is still filled. The panel is updated during it, and
        // the lock holds until the effect has landed.
        float flightSeconds = isComplete ? moveToTreeEffect(m_prayedItemID, m_slot.getPosition()) : 0;
        if (type == PrayCommandType.UseItem)
            m_grid.setItems(loadData());
        m_prayEquipComponent.updateUI();
        putIntoSlot(null);
        updateTalentCount();
        if (flightSeconds > 0)
            yield return Wait.Seconds(flightSeconds);
        m_isPlayingEffect = false;
    }

    /// <param name="count">The prayers so far.</param>
    private static string buildQuestion(PrayItemData offering, uint itemID, int count)
    {
        // Asks for the pool of the coming prayer, not the last one: with a count of 3 it looks up
        // 4, and the text ends in "3->4". A pool that is no tree's id gets the general wording.
        int pool = PrayControl.getPool(itemID, count + 1);
        LangText destination = TalentTreeInfoReader.getInstance().getItem((uint)pool)?.name ?? PrayStringTable.PrayWarning2;
        return $"{(offering.isEquip ? PrayStringTable.PrayWarning1 : PrayStringTable.PrayWarningItem)}\n"
            + $"{destination}{PrayStringTable.PrayWarning3}\n{PrayStringTable.PrayWarning4}{count}->{count + 1}";
    }

    private static ChosenItem choose(Item item) => new(item, BAG_TYPE.BT_BAG, BAG_TYPE.BT_WAREHOUSE);

    private static StartPrayCommand giveUp(Item equipment)
    {
        ChosenItem chosen = choose(equipment);
        return new(new PrayCommand(chosen, equipment.id), chosen);
    }

    private void onPray()
    {
        if (LocalPlayer.character is not { } character || isLocked)
            return;
        // The tutorial's item is made by loadData, so it is taken from the slot directly. Any
        // other is looked up again, and one that can't be found counts as an empty slot.
        if (m_itemData is not { } entry || (isTutorial ? entry.item : m_chosen?.find()) is not { } item)
        {
            Toast.middle(PrayStringTable.PutEquip);
            return;
        }
        // A copy, so the offering stays the same while the question is open.
        PrayItemData offering = entry with { item = ProtoTypeClone(item) };

        // In a special prayer the count belongs to the selected equipment, even if a stone is
        // offered. In a common one nothing is selected, and the offering's own id is used.
        m_prayedItemID = m_prayEquipComponent.selected?.id ?? offering.item.id;
        int count = character.prayControl.getCountByID(m_prayedItemID);
        if (checkLimit(offering))
            Toast.low(getLimitText());
        else if (count >= PrayControl.MAX_PRAY_CNT)
            Toast.low(PrayStringTable.PrayMaxLevel);
        else
            ask(buildQuestion(offering, m_prayedItemID, count), offering);
    }

    private void ask(string question, PrayItemData offering)
    {
        BagUIUtils.hideTip();
        // onYes gets a finished command: it is built when the question opens and sent only on a
        // yes. PrayCommitTip's answer builds its command afterwards, since it depends on the
        // choice.
        if (isTutorial)
            CommitTip.showForceYes(CommitUIData.CommitType.WARNING, question, 0, onYes(new PrayGuideCommand(offering.item.id)));
        else if (m_talentData == null)
            m_prayCommitTip.showTip(question, choice => onChosen(choice, offering));
        else
            CommitTip.warning(question, onYes(offering.isEquip ? giveUp(offering.item) : spend(offering.item, equipment: null)));
    }

    private void onChosen(PrayCommitTip.Choice choice, PrayItemData equipment)
    {
        if (choice == PrayCommitTip.Choice.Equipment)
            m_request.send(giveUp(equipment.item));
        // Cancel ends here without sending, and so does Equipment, which was sent above.
        if (choice != PrayCommitTip.Choice.Stone)
            return;
        if (PrayOfferings.getPrayItem(equipment.item.getInfo()) is { } stone)
            m_request.send(spend(stone.item, equipment.talentTree == 0 ? equipment.item : null));
        else
            Toast.low(PrayStringTable.NotTalentStone);
    }

    /// <param name="equipment">Null for equipment of a tree, which is named by its id alone.</param>
    private StartPrayCommand spend(Item stone, Item? equipment)
    {
        ChosenItem chosen = choose(stone);
        if (equipment == null)
            return new(new PrayUseItemCommand(m_prayedItemID, equip: null, chosen), chosen);
        ChosenItem equip = choose(equipment);
        return new(new PrayUseItemCommand(m_prayedItemID, equip, chosen), equip, chosen);
    }

    private Action<bool> onYes(Command command) => CommitTip.ifYes(() => m_request.send(command));
}
