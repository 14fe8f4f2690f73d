/*
 * Lists activities as rows that are created on demand and reused, plus one group of child entries
 * that moves below the selected row. show must come first, since it creates the rows and empties
 * the group; select then marks a row and fills the group with its children. Taps go out through
 * two callbacks, one for rows and one for children, and the row callback leaves it to its receiver
 * to call select. Rows and children share ActivityOption, which decides from its data whether an
 * entry is open.
 */
using brav.vrk.battle.logic.activity;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.activity;

/// <summary>The activities of the selected tab as rows, with the children of the selected one below it.</summary>
internal sealed class ActivityRows
{
    private readonly ScrollView m_scrollView;
    private readonly Table m_table;
    private readonly SubActivityGroup m_subActivityGroup;
    private readonly Action<int, bool> m_onClickActivity;
    /// <summary>
    /// The position in this list is the index of the activity shown. The list only grows, and rows
    /// that aren't needed are hidden.
    /// </summary>
    private readonly List<ActivityOption> m_uiItemList = [];

    /// <param name="onClickActivity">Gets a row's index and whether its activity is open.</param>
    public ActivityRows(Node go, Action<int, bool> onClickActivity, Action<ActivityData> onClickSubActivity)
    {
        m_scrollView = go.Need<ScrollView>();
        m_table = go.Need<Table>("Table");
        m_onClickActivity = onClickActivity;
        m_subActivityGroup = new SubActivityGroup(go.Need("Table/Children"), onClickSubActivity);
        // The row already in the layout becomes row 0 and later serves as the template for clones,
        // so the list is never empty.
        addRow(go.Need("Table/Option (0)"));
    }

    public void show(List<ActivityData> activities)
    {
        while (m_uiItemList.Count < activities.Count)
            addRow(m_uiItemList[0].go.Clone(m_table.Node));
        // Runs over all rows, not over the activities: with 5 rows and 3 activities, rows 3 and 4
        // get null and disappear.
        foreach (var (index, row) in m_uiItemList.Index())
            row.setData(activities.ElementAtOrDefault(index));
        // An empty list hides the group, so children of an earlier selection don't stay in view
        // until select is called.
        m_subActivityGroup.updateSubActivity([]);
        m_table.Reposition();
        m_scrollView.Restrict(instantly: true);
    }

    /// <summary>Marks a row, and lists its children below it with the first one marked.</summary>
    public void select(int selected, List<ActivityData> children)
    {
        foreach (var (index, row) in m_uiItemList.Index())
            row.setSelected(index == selected);
        // Rows 0 to selected come before the group: for row 3 it takes position 4, directly below
        // it. The table has to be repositioned afterwards to follow the new order.
        m_subActivityGroup.go.SiblingIndex = selected + 1;
        m_subActivityGroup.updateSubActivity(children);
        m_table.Reposition();
    }

    public void updateNewTags(List<ActivityData> activities)
    {
        // Zip pairs by position and stops at the shorter list, so hidden surplus rows are skipped.
        // The activities must be in the order given to show.
        foreach (var (row, data) in m_uiItemList.Zip(activities))
            row.setHasNew(data.hasNew());
    }

    private void addRow(Node go)
    {
        // The index is fixed when the row is added, while isValid is read at each tap, because the
        // row's data and the time change.
        var (index, row) = (m_uiItemList.Count, new ActivityOption(go));
        go.Name = $"Option ({index})";
        go.OnClick("", () => m_onClickActivity(index, row.isValid));
        m_uiItemList.Add(row);
    }

    private sealed class SubActivityGroup
    {
        public readonly Node go;

        private readonly GrowingRows<ActivityOption> m_childUIs;
        private readonly Action<ActivityData> m_onClickActivity;
        private List<ActivityData> m_children = [];
        private int m_selected;

        public SubActivityGroup(Node go, Action<ActivityData> onClickActivity)
        {
            this.go = go;
            m_onClickActivity = onClickActivity;
            m_childUIs = new GrowingRows<ActivityOption>(go, bindEntry);
        }

        public void updateSubActivity(List<ActivityData> children)
        {
            // A copy, because the next update of the activities refills the list.
            m_children = [.. children];
            go.Active = children.Count > 0;
            m_childUIs.show(children, static (entry, child) => entry.setData(child));
            go.Need<Table>().Reposition();
            // Only marks the first child and doesn't invoke the callback, so whoever calls select
            // has to show that child's page itself.
            mark(0);
        }

        private ActivityOption bindEntry(Node entry, int index) => new(entry.OnClick("", () => clickSubActivity(index)));

        private void clickSubActivity(int index)
        {
            // A child outside its time window can't be selected. The tap only reports the time
            // left until its start.
            if (!m_childUIs.shown[index].isValid)
            {
                var timeLeft = time.getPreciseLeftTime(m_children[index].getStartTime());
                Toast.middle(ActivityStringTable.STARTLINE.format(timeLeft));
            }
            else if (index != m_selected)
            {
                mark(index);
                m_onClickActivity(m_children[index]);
            }
        }

        private void mark(int selected)
        {
            // Stored so that clickSubActivity can tell a new choice from a repeated one.
            m_selected = selected;
            foreach (var (index, entry) in m_childUIs.shown.Index())
                entry.setSelected(index == selected);
        }
    }

    /// <summary>A row, or an entry of the list of children.</summary>
    private sealed class ActivityOption(Node node)
    {
        private const float CLOSED_ALPHA = 0.45f;

        public readonly Node go = node;

        private readonly Grid m_grid = node.Need<Grid>("Texts");
        private readonly Label m_name = node.Need<Label>("Texts/Name");
        private readonly Label m_nameDetail = node.Need<Label>("Texts/Detail");
        private readonly ColorsComponent m_colors = node.Need<ColorsComponent>();
        private readonly Node m_newMark = node.Need("New");
        private readonly Node m_active = node.Need("On");
        private ActivityData? m_data;

        /// <summary>A child is only open during its own time window.</summary>
        public bool isValid => m_data != null && (m_data.priority <= 0 || m_data.checkTime(time.now()));

        /// <param name="data">Null hides the row.</param>
        public void setData(ActivityData? data)
        {
            m_data = data;
            go.Active = data != null;
            if (data == null)
                return;
            m_name.Text = data.m_data.showName;
            m_nameDetail.Text = data.m_data.nameDetail;
            // An empty detail is switched off before the grid is laid out, so that the layout runs
            // with the final set of texts.
            m_nameDetail.Node.Active = m_nameDetail.Text != "";
            m_grid.Reposition();
            // The fading is computed here only. A child whose window opens later stays faded until
            // setData runs again, although isValid already lets it be tapped.
            go.Need<Widget>().Alpha = isValid ? 1 : CLOSED_ALPHA;
        }

        public void setSelected(bool isSelected)
        {
            m_active.Active = isSelected;
            m_name.Color = m_colors.getColor(isSelected ? 1 : 0);
        }

        public void setHasNew(bool hasNew) => m_newMark.Active = hasNew;
    }
}
