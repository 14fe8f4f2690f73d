/*
 * Fills a sample window with working shared components: a long ranking list, a bag with drag and
 * drop, a paged mall, an altar animation and skill buttons. OnFirstFrame finds the window and sets
 * up each part once; after that the callbacks it has bound do the work. The bag's contents live in
 * m_items and all other data is made up from constants. Longer effects, the prayer and the skill
 * cooldown, run as coroutines.
 */
using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.common.button;

namespace game.ui.samples;

/// <summary>Drives the sample scene of the shared components, as a screen would.</summary>
public sealed class ComponentGallery : Component, IFirstFrame
{
    private const int RANK_COUNT = 10_000;
    private const int LOG_COUNT = 8;
    private const int COOL_DOWN = 3000;

    /// <summary>Floating texts start this far above a place; here they start at the button.</summary>
    private static readonly Vector3 OVER_HEAD = new(0, 1.5f, 0);

    /// <summary>
    /// Bag items are indices into this array. The bag uses 0 for an empty slot, so the first icon
    /// appears only in the mall.
    /// </summary>
    private static readonly string[] g_icons =
        ["broadsword", "dragon-shield", "magic-potion", "ring", "visored-helm", "leather-boot", "gem-pendant", "wizard-staff"];

    private static readonly string[] g_skills = ["fireball", "ice-spear", "lightning-storm"];
    private static readonly string[] g_names = ["守灯人", "拾荒者", "剑士", "咒术师", "游侠"];

    /// <summary>
    /// One entry per bag slot, by position. The scene may not have more slots than there are
    /// entries, or showBag runs past the end.
    /// </summary>
    private readonly int[] m_items = [1, 2, 3, 4, 5, 6, 0, 0, 0, 0];
    private Node m_window = null!;
    private VRKUIWrapScrollList m_list = null!;
    private GridView<Good, string> m_goods = null!;
    private UIList<LogRow, string> m_log = null!;

    /// <summary>A line of the battle's log.</summary>
    private sealed class LogRow : UIListItem<string>
    {
        private Label m_text = null!;

        protected override void onInitialize(Node trans) => m_text = trans.Need<Label>("Text");
        protected override void onSetData(string? data) => m_text.Text = data;
    }

    /// <summary>A slot of the mall's page.</summary>
    private sealed class Good : GridViewItem<string>
    {
        private Node m_trans = null!;

        public void initialize(Node trans) => m_trans = trans;

        public void setData(string? data)
        {
            // Null hides the cell. The sprite name set after it is then just the bare prefix,
            // which isn't seen.
            m_trans.Active = data != null;
            m_trans.Need<Sprite>("icon").SpriteName = $"item/{data}";
        }
    }

    void IFirstFrame.OnFirstFrame()
    {
        m_window = Node.Need("Window");
        showRanks();
        showBag();
        showMall();
        bindAltar();
        // The log must exist before the first note, which reads its count.
        m_log = new UIList<LogRow, string>(m_window.Need("Log"));
        Listener.Of(m_window.Need("Log/Clear")).Clicked = _ => m_log.clear();
        note("点按上方的技能");
        foreach (var skill in m_window.Need("Skills").Children)
            bindSkill(skill.Need<BaseButton>());
    }

    private void showRanks()
    {
        m_list = m_window.Need<VRKUIWrapScrollList>("List");
        var rows = m_list.wrapContent.Node.Children;
        // The list reuses a few row nodes: wrapIndex picks the node, realIndex the rank it now
        // stands for. A row must therefore be rewritten completely each time.
        m_list.onWrapItemInitialize = (wrapIndex, realIndex) => showRank(rows[wrapIndex], realIndex);
        m_list.resetSize(RANK_COUNT);
        // The distance from the first row to the last, 9999 row heights.
        var way = (RANK_COUNT - 1) * m_list.wrapContent.RowSize;
        Listener.Of(m_window.Need("Jump/First")).Clicked = _ => m_list.resetSize(RANK_COUNT);
        Listener.Of(m_window.Need("Jump/Middle")).Clicked = _ => jump(way / 2);
        Listener.Of(m_window.Need("Jump/Last")).Clicked = _ => jump(way);
    }

    private void jump(float way)
    {
        // Move is relative, so the list returns to its start first. Going the whole way can run
        // past the end of the content, and Restrict pulls it back at once.
        m_list.resetSize(RANK_COUNT);
        m_list.Move(new Vector2(0, way));
        m_list.scrollView.Restrict(instantly: true);
    }

    private static void showRank(Node row, int index)
    {
        // Formats into a stack buffer, so that scrolling makes no strings. Both labels share it,
        // so the name is handed over before the second write. Index 9999 gives rank 10000 and a
        // power of 900000 - 829917 = 70083.
        Span<char> text = stackalloc char[32];
        row.Need<Sprite>("Icon").SpriteName = index switch { 0 => "ic_no1", 1 => "ic_no2", 2 => "ic_no3", _ => "Knob" };
        text.TryWrite($"{g_names[index % g_names.Length]}·{index + 1}", out var length);
        row.Need<Label>("Name").SetText(text[..length]);
        text.TryWrite($"战力 {900_000 - index * 83}", out length);
        row.Need<Label>("Info").SetText(text[..length]);
    }

    private void showBag()
    {
        var slots = m_window.Need("Bag/Slots").Children;
        for (var i = 0; i < slots.Count; i++)
        {
            // Item and container both carry the slot's position, not its contents. It stays right
            // after a swap, and swap reads both ends from it.
            slots[i].Need<VRKUIDragDropItem2>().dragDropItem.setData(i);
            var container = slots[i].Need<VRKUIDragDropContainer>();
            container.setData(i);
            container.onDragHoverItem = static (target, _, isHover) => target.Node.Need("isSelected").Active = isHover;
            container.onDragDropItem = swap;
            showItem(slots[i], m_items[i]);
        }
    }

    private void swap(VRKUIDragDropContainer container, VRKUIDragDropItem item)
    {
        var from = (int)item.getData()!;
        var to = (int)container.getData()!;
        (m_items[from], m_items[to]) = (m_items[to], m_items[from]);
        var slots = m_window.Need("Bag/Slots").Children;
        showItem(slots[from], m_items[from]);
        showItem(slots[to], m_items[to]);
        // Clears the highlight that the hover callback switched on during the drag.
        slots[to].Need("isSelected").Active = false;
    }

    private static void showItem(Node slot, int item)
    {
        var icon = item == 0 ? "" : $"item/{g_icons[item]}";
        slot.Need<Sprite>("icon").SpriteName = icon;
        slot.Need("quality").Active = item != 0;
        slot.Need<Sprite>("drag").SpriteName = icon;
        // An empty slot can't be dragged from, but its container still accepts a drop.
        slot.Need<VRKUIDragDropItem2>().Enabled = item != 0;
    }

    private void showMall()
    {
        m_goods = new GridView<Good, string>(m_window.Need("Mall/Goods"));
        // A part-filled last page counts: 8 goods in a grid of 6 make 2 pages.
        var pages = g_icons.Length.dividedRoundingUp(m_goods.itemCount);
        var page = new PageButton(m_window.Need("Mall/Page")) { onChangePageHandle = showPage };
        page.setData(pages, 1);
        showPage(1);
    }

    /// <summary>
    /// Pages count from 1. With 6 cells, page 2 passes the goods from index 6 on, which are two;
    /// page 1 passes all 8, more than the grid has cells.
    /// </summary>
    private void showPage(int page) => m_goods.setData(g_icons[((page - 1) * m_goods.itemCount)..]);

    private void bindAltar()
    {
        var stone = m_window.Need("Altar/Stone");
        var result = m_window.Need("Altar/Result");
        var tweens = new UITweenGroup(result);
        // Puts the result in its starting state before the first prayer; pray does so again for
        // each later one.
        tweens.resetUITweeners();
        Listener.Of(m_window.Need("Altar/Pray")).Clicked = _ => Run(pray(stone, tweens));
    }

    private static IEnumerator<Wait> pray(Node stone, UITweenGroup tweens)
    {
        tweens.resetUITweeners();
        UIParticle.playParticle(stone, UIParticle.Type.ACTIVE);
        yield return Wait.Seconds(UIParticle.duration);
        UIParticle.playParticle(stone, UIParticle.Type.IDLE);
        tweens.playUITweeners();
    }

    private void bindSkill(BaseButton button)
    {
        // The button's id also indexes g_skills, so it must be 0 to 2. The ratios come out as 0.3,
        // 0.55 and 0.8.
        var index = button.buttonId;
        button.setSkillIcon($"item/{g_skills[index]}");
        button.updateRatio(0.3f + 0.25f * index);
        button.updateCountSlot(index + 1);
        button.setTutorialActive(false);
        var listener = Listener.Of(button.Node);
        listener.Pressed = (_, isPressed) => button.setButton(isPressed);
        listener.Clicked = _ => Run(useSkill(button));
    }

    private IEnumerator<Wait> useSkill(BaseButton button)
    {
        var damage = World.Random.Next(800, 9999);
        showNumber(button.Node, damage);
        note($"第 {button.buttonId + 1} 技能造成 {damage} 点伤害");
        // Counts down by the frame's time in whole milliseconds plus one, so it moves on even in a
        // frame shorter than a millisecond. At 16.7 ms a frame it drops by 17.
        for (var left = COOL_DOWN; left >= 0; left -= (int)(World.Delta * 1000) + 1)
        {
            button.setSkillCD(left, COOL_DOWN);
            yield return Wait.NextFrame;
        }
        // The loop usually steps past zero without showing it, so the end state is set here.
        button.setSkillCD(0, COOL_DOWN);
    }

    private void note(string text)
    {
        // Drops the oldest line before adding, which keeps the log at 8 lines or fewer.
        if (m_log.Count == LOG_COUNT)
            m_log.rmv(0);
        m_log.add(text);
        m_log.reposition();
    }

    private void showNumber(Node over, int damage)
    {
        foreach (var child in m_window.Need("Numbers").Children)
        {
            // The children form a fixed pool, and an active one is still in use. If all are busy,
            // this hit shows no number.
            if (child.Active)
                continue;
            var text = child.Need<AnimationCurveText>();
            text.setColor(damage > 5000 ? new Color(1, 0.45f, 0.25f) : new Color(0.95f, 0.87f, 0.68f));
            text.show(over.WorldPosition - OVER_HEAD, $"{damage}", null);
            return;
        }
    }
}
