/*
 * Works out which activities each page lists under a classification and shows one tab for each
 * page that isn't empty. refresh builds the listings, and everything else reads them: a slot is
 * the position of both a tab and its listing, and a row is a position in that listing's ids.
 * Callers therefore have to refresh before they locate an activity, and look slots up again when
 * refresh reports a change. Selecting a tab only changes its look; the tap itself goes to the
 * callback.
 */
using brav.vrk.account;
using brav.vrk.battle.logic.activity;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.activity;

/// <summary>The tabs of the activity screen: one for each page that has something to list, in the order of the pages' ids.</summary>
internal sealed class ActivityTabs
{
    private readonly Grid m_tabGrid;
    private readonly ActivityPage[] m_activityPages;

    /// <summary>What each classification listed when it was last shown.</summary>
    private readonly Dictionary<byte, List<Listing>> m_listingsByClassify = [];
    /// <summary>
    /// Replaced as a whole by refresh and not edited in place, so the list remembered for a
    /// classification stays as it was.
    /// </summary>
    private List<Listing> m_listings = [];

    public ActivityTabs(Node go, Action<int> selectPage)
    {
        m_tabGrid = go.Need<Grid>();
        // The tabs are the children already in the layout. Their number limits how many pages can
        // be listed.
        m_activityPages = [.. go.Children.Select((tab, slot) => new ActivityPage(tab.OnClick("", () => selectPage(slot))))];
    }

    /// <returns>Whether the tabs list something else than they last did for this classification.</returns>
    public bool refresh(ActivityControl activities, byte classify)
    {
        // Activities are filtered first and empty pages dropped next, so that a page with nothing
        // to show doesn't use up a tab.
        m_listings =
        [
            .. activities.getPageDic()
                .Where(static page => page.Key != ActivityControl.MALL_PAGE)
                .Select(page => new Listing(page.Key, [.. page.Value
                    .Where(isListed)
                    .Select(static data => data.getActivityID())]))
                .Where(static listing => listing.activityIDs.Count > 0)
                .Take(m_activityPages.Length)
                .OrderBy(static listing => listing.pageID),
        ];
        // Slots without a listing get null, which hides their tabs.
        foreach (var (slot, tab) in m_activityPages.Index())
            tab.show(m_listings.ElementAtOrDefault(slot)?.pageID);
        m_tabGrid.Reposition();

        // The former listing has to be read before it is overwritten. On the first call for a
        // classification it is empty, so anything listed counts as a change.
        var before = m_listingsByClassify.GetValueOrDefault(classify) ?? [];
        m_listingsByClassify[classify] = m_listings;
        // Compares ids in sequence, so a different order counts as a change too.
        return !allIDs(before).SequenceEqual(allIDs(m_listings));

        bool isListed(ActivityData data) =>
            activities.checkActivityValid(data.getActivityID(), false) && passesFilter(classify, data.getActivityID());
    }

    /// <summary>
    /// Gives an empty list for a slot without a listing, so callers needn't check the slot.
    /// </summary>
    public List<ushort> getActivityIDs(int slot) => m_listings.ElementAtOrDefault(slot)?.activityIDs ?? [];

    /// <summary>Returns the tab that lists an activity and its row there, or null.</summary>
    public (int slot, int row)? locate(uint activityID)
    {
        foreach (var (slot, listing) in m_listings.Index())
        {
            // The first match wins, in the order of the tabs. FindIndex gives -1 when this listing
            // lacks the activity, and the search goes on.
            var row = listing.activityIDs.FindIndex(id => id == activityID);
            if (row >= 0)
                return (slot, row);
        }
        return null;
    }

    public void select(int slot)
    {
        foreach (var (index, tab) in m_activityPages.Index())
            tab.setSelected(index == slot);
    }

    public void updateNewTags(ActivityControl activities)
    {
        // An activity that can't be found counts as not new. Hidden tabs list nothing and so lose
        // their mark.
        foreach (var (slot, tab) in m_activityPages.Index())
            tab.setHasNew(getActivityIDs(slot).Exists(id => activities.findActivityDataByActivityID(id)?.hasNew() == true));
    }

    private static IEnumerable<ushort> allIDs(List<Listing> listings) =>
        listings.SelectMany(static listing => listing.activityIDs);

    /// <summary>
    /// ALL works by exclusion and shows whatever isn't blacklisted; any other classification shows
    /// only the activities assigned to it.
    /// </summary>
    private static bool passesFilter(byte classify, ushort activityID) => classify == ActivityControl.ALL
        ? !ActivityBlackListReader.getInstance().hasActivity(activityID)
        : ActivityClassifyInfoReader.getInstance().hasActivity(classify, activityID);

    /// <summary>
    /// Two listings with equal ids are still unequal as records, because the list is compared by
    /// reference. That is why refresh compares the ids.
    /// </summary>
    private sealed record Listing(byte pageID, List<ushort> activityIDs);

    private sealed class ActivityPage(Node go)
    {
        private readonly Label m_lblName = go.Need<Label>("Label");
        private readonly Node m_newTag = go.Need("New");
        private readonly Toggle m_toggle = go.Need<Toggle>();
        private readonly ColorsComponent m_colors = go.Need<ColorsComponent>();

        /// <param name="pageID">Null hides the tab.</param>
        public void show(byte? pageID)
        {
            go.Active = pageID != null;
            // A hidden tab keeps its old label, which is replaced when the tab is used again.
            if (pageID is { } id)
                m_lblName.Text = $"{ActivityPageInfoReader.getInstance().getItem(id)?.name}";
        }

        public void setSelected(bool isSelected)
        {
            m_toggle.Value = isSelected;
            m_lblName.Color = m_colors.getColor(isSelected ? 1 : 0);
        }

        public void setHasNew(bool hasNew) => m_newTag.Active = hasNew;
    }
}
