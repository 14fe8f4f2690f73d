/*
 * Fills the nodes of a sample scene with made-up items, rows and skills and binds their touches,
 * so the widgets can be tried without game data. The first frame looks up the window, which the
 * fill and bind methods that follow read, and then runs them once. After that, work happens in
 * callbacks: the list asks for its rows, the listeners answer taps and drops, and the frame step
 * drains the cool-down masks. The masks are shared between the skill handlers, which refill them,
 * and the frame step.
 */
using Engine;
using Engine.Graphics;
using Engine.Stage;
using Engine.Widgets;

namespace game.ui.samples;

/// <summary>Drives the sample scene of the widget kit: every kind of widget behaves as it does in the screens.</summary>
public sealed class WidgetGallery : Component, IFirstFrame, IFrameStep
{
    /// <summary>
    /// The power shown in a row falls by 1,730 per index, so the last of 60 rows still has 128,400
    /// - 59 * 1,730 = 26,330. A much longer list would go below zero.
    /// </summary>
    private const int RowCount = 60;
    private const float CoolDown = 3;

    private static readonly string[] Icons =
        ["broadsword", "dragon-shield", "magic-potion", "ring", "visored-helm", "wizard-staff", "leather-boot", "gem-pendant"];

    private static readonly string[] Qualities = ["#B9B4AC", "#7CC568", "#5AA2F0", "#B273F0", "#F0A43C", "#EF5F4C"];
    private static readonly string[] Ranks = ["守灯人", "拾荒者", "剑士", "咒术师", "游侠"];

    /// <summary>
    /// Filled once by BindSkills and drained by OnFrame; a click on a skill refills its mask.
    /// </summary>
    private readonly List<Sprite> _coolDowns = [];
    private Node _window = null!;
    private int _number = 12;

    void IFirstFrame.OnFirstFrame()
    {
        _window = Node.Find("Window")!;
        FillSlots();
        FillList();
        BindSkills();
        BindNumber();
        _window.Find("Buttons/Disabled")!.Get<Button>()!.SetLook(ButtonLook.Disabled, immediately: true);
    }

    void IFrameStep.OnFrame()
    {
        // A full mask loses a third per second, so it is empty after three seconds whatever the
        // frame rate.
        foreach (var mask in _coolDowns)
            mask.Fill -= World.Delta / CoolDown;
    }

    private void FillSlots()
    {
        // The index runs on from the first grid into the second, so the rewards continue the cycle
        // of icons and colours instead of repeating its start.
        var index = 0;
        foreach (var grid in (Node[])[_window.Find("Slots")!, _window.Find("Rewards")!])
            foreach (var slot in grid.Children)
                FillSlot(slot, index++);
        // Only the slots take drops and double taps. The rewards are filled but get no handlers
        // here.
        foreach (var slot in _window.Find("Slots")!.Children)
            BindSlot(slot);
        _window.Need<Sprite>("Slots/Slot (1)/isNew").Enabled = true;
        _window.Find("Slots/Slot (2)/isSelected")!.Active = true;
    }

    /// <summary>Two taps choose a slot; a reward that is dropped on it lies in it from then on.</summary>
    private static void BindSlot(Node slot)
    {
        var listener = Listener.Of(slot);
        listener.DoubleClicked = _ => slot.Find("isSelected")!.Active ^= true;
        listener.Dropped = (_, dragged) =>
        {
            // Other nodes can be dropped here too; without a DragItem they leave the slot as it
            // was.
            if (dragged.Get<DragItem>() == null)
                return;
            var icon = slot.Find<Sprite>("icon")!;
            // The icon of an empty slot is inactive, so it must be switched on to show what was
            // dropped. The quality frame and the icon's tint stay as they were.
            icon.Node.Active = true;
            icon.SpriteName = dragged.Get<Sprite>()!.SpriteName;
        };
    }

    private static void FillSlot(Node slot, int index)
    {
        // Indices 9, 10 and 11 stay empty, which gives the drop something to fill.
        var isEmpty = index is > 8 and < 12;
        slot.Find("icon")!.Active = slot.Find("quality")!.Active = !isEmpty;
        if (isEmpty)
            return;
        Color.TryParse(Qualities[index % Qualities.Length], out var quality);
        slot.Find<Sprite>("icon")!.SpriteName = "item/" + Icons[index % Icons.Length];
        slot.Find<Sprite>("icon")!.Color = Color.Lerp(quality, Color.White, 0.55f);
        slot.Find<Sprite>("quality")!.Color = quality;
        // Indices 2, 5 and 8 show the amounts 14, 35 and 56; the rest that are filled show none.
        slot.Find<Label>("label")!.Text = index % 3 == 2 ? $"{index * 7}" : "";
    }

    private void FillList()
    {
        var rows = _window.Find<WrapGrid>("List/View/Rows")!;
        // The highest index and not the count: 60 rows run from 0 to 59.
        rows.HighestRow = RowCount - 1;
        rows.Filled = ShowRow;
        rows.Reset();
        _window.Find<ScrollView>("List/View")!.ResetPosition();
    }

    private static void ShowRow(Node row, int place, int index)
    {
        // The icon has touches of its own, but a drag that begins on it is meant for the list.
        Listener.Of(row.Find("Icon")!).DragStarted = _ => Touches.Current!.HandOver(row, HandOverAs.Held);
        // The first three rows take ic_no1 to ic_no3, and from index 3 on the number in the
        // sprite's name is the index itself.
        row.Find<Sprite>("Icon")!.SpriteName = index < 3 ? $"ic_no{index + 1}" : $"gonghuitubiao_{index}";
        row.Find<Label>("Name")!.Text = $"{Ranks[index % Ranks.Length]}·{index + 1}";
        row.Find<Label>("Info")!.Text = $"等级 {60 - index / 2}  余烬公会";
        row.Find<Label>("Power")!.Text = $"{128_400 - index * 1_730:N0}";
    }

    private void BindSkills()
    {
        string[] icons = ["fireball", "ice-spear", "lightning-storm"];
        for (var i = 0; i < icons.Length; i++)
        {
            var skill = _window.Find($"Skills/Skill ({i})")!;
            var mask = skill.Find<Sprite>("Cool")!;
            skill.Find<Sprite>("Icon")!.SpriteName = "item/" + icons[i];
            _coolDowns.Add(mask);
            // The masks start at 0, 0.35 and 0.7, so different stages of cooling are visible at
            // once.
            mask.Fill = i * 0.35f;
            Listener.Of(skill).Clicked = _ =>
            {
                mask.Fill = 1;
                skill.Find("Effects/Active")!.Active = true;
                skill.Find<ParticleSystem>("Effects/Active")!.Play();
            };
        }
    }

    private void BindNumber()
    {
        // Nothing is written to the label here, so the scene's own text stays until the first
        // step.
        _window.Need<HoldRepeat>("Number/Reduce").Repeated = () => Count(-1);
        _window.Need<HoldRepeat>("Number/Add").Repeated = () => Count(1);
    }

    private void Count(int step)
    {
        // Stops at zero: reducing 0 gives 0 again.
        _number = Math.Max(_number + step, 0);
        _window.Need<Label>("Number/Value/Text").Text = _number.ToString();
    }
}
