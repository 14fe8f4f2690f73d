/*
 * Shows which plan is in use, saves the board into it and applies another one on a tap. Taps are
 * ignored while a save or switch is pending, which is read from the command module and not from a
 * flag kept here. Choosing a plan can lead through two prompts, one about unsaved changes and one
 * about missing blocks, before the apply request is sent.
 */
using brav.vrk.account;
using brav.vrk.mokuai;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.mokuai;

/// <summary>Switches between the saved layouts of the board, and saves the board into the one in use.</summary>
internal sealed class MopanPresetPlanComponent
{
    private readonly Button m_btn_save;
    private readonly PresetPlan[] m_plans;

    public MopanPresetPlanComponent(Node go)
    {
        m_btn_save = go.OnClick("Save", onSavePlan).Need<Button>();
        m_plans = go.numbered("Grid/Plan", go.Need("Grid").ChildCount, bindPlan);
    }

    private static CommandModule commands => CommandModule.getInstance();

    /// <summary>Until the answer, the board still belongs to the earlier plan, and would be saved into the wrong one.</summary>
    private static bool isSwitching =>
        commands.hasCommand<SaveMopanPresetPlanCommand>() || commands.hasCommand<ApplyMopanPresetPlanCommand>();

    /// <summary>A block was moved, but the board doesn't show it yet.</summary>
    private static bool isMovingBlock => commands.hasCommand<SetMopanCommand>() || commands.hasCommand<UnsetMopanCommand>();

    /// <summary>Marks the plan in use, and whether it has unsaved changes.</summary>
    public void setupUI()
    {
        if (LocalPlayer.character?.mopanPresetPlanControl is not { } plans)
            return;
        bool hasChanged = plans.hasChanged(LocalPlayer.hero);
        // One answer serves the save button and the plan in use; show ignores it for the other
        // plans.
        m_btn_save.IsEnabled = hasChanged;
        foreach (var (index, plan) in m_plans.Index())
            plan.show(isInUse: index == plans.getCurrentPlanIndex(), hasChanged);
    }

    /// <summary>
    /// The index must equal the plan's place in m_plans, which setupUI compares with the current
    /// plan's index.
    /// </summary>
    private PresetPlan bindPlan(Node plan, int index) => new(plan.OnClick("", () => onSelectPlan((byte)index)));

    private void onSavePlan()
    {
        // Plan indexes count from 0, so plan 0 is named 1 in the prompt. The index is taken now,
        // and the request uses it even if the current plan changes before the answer.
        if (!isSwitching && checkSaveCondition() && LocalPlayer.character?.mopanPresetPlanControl.getCurrentPlanIndex() is { } index)
            CommitTip.confirm(MokuaiStringTable.MopanPresetSave.format(index + 1), () =>
                Requests.send(new SaveMopanPresetPlanCommand(index)));
    }

    /// <summary>Whether there is a block on the board. Shows a toast if it is empty.</summary>
    private static bool checkSaveCondition()
    {
        int? count = MokuaiUIData.getMopanControl()?.getCells().Count;
        if (count == 0)
            Toast.low(MokuaiStringTable.MopanPresetEmpty);
        // Without board data count is null, so this is false and no toast appears.
        return count > 0;
    }

    private void onSelectPlan(byte index)
    {
        if (isSwitching || LocalPlayer.character is not { mopanPresetPlanControl: var plans } character || LocalPlayer.hero is not { } hero)
            return;
        int missing = countMissing(index, character, hero.asHero().mopan);
        // A move still under way counts as a change, because hasChanged may not reflect it yet.
        if (!plans.hasChanged(hero) && !isMovingBlock)
        {
            switchPlan(index, missing);
            return;
        }

        byte current = plans.getCurrentPlanIndex();
        CommitTip.choose(MokuaiStringTable.MopanPresetChanged.format(current + 1), shouldSave =>
        {
            // The save has to go out before the apply request, which replaces the layout it is
            // meant to keep.
            if (shouldSave)
                Requests.send(new SaveMopanPresetPlanCommand(current));
            switchPlan(index, missing);
        });
    }

    /// <summary>
    /// A block counts as missing if neither the store nor the board has it, so one that now lies on
    /// the board is still available. An unknown plan gives 0.
    /// </summary>
    private static int countMissing(byte index, Character character, MopanControl board) =>
        character.mopanPresetPlanControl.getPlanByIndex(index)?.datas
            .Count(entry => character.mokuaiControl.findMokuai(entry.uuid) == null && !board.getCells().ContainsKey(entry.uuid)) ?? 0;

    private void switchPlan(byte index, int missing)
    {
        if (missing == 0)
            apply();
        else
            CommitTip.confirm(MokuaiStringTable.MopanPresetMissing.format(index + 1, missing), apply);

        void apply() => Requests.send(new ApplyMopanPresetPlanCommand(index));
    }

    private sealed class PresetPlan(Node go)
    {
        private readonly Sprite m_spr_select = go.Need<Sprite>("Select");
        private readonly Sprite m_spr_new = go.Need<Sprite>("New");

        public void show(bool isInUse, bool hasChanged)
        {
            m_spr_select.Enabled = isInUse;
            m_spr_new.Enabled = isInUse && hasChanged;
        }
    }
}
