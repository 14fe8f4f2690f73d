/*
 * Lists the offers of the curse table as rows and sends the chosen one's index, with the altar's
 * handle, as an action. ShowImp sets the handle, fills the rows and clears the selection at each
 * opening. A click reaches HandleOnClickOption, which prices the offer again and then refuses it,
 * sends it at once or raises the confirmation panel. That panel answers through
 * HandleCommitChoose. SendAction reads selectedOption, so a row has to be selected first.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>The choice at a curse altar. It is opened with the altar's handle and closes once a choice is sent.</summary>
public sealed class CurseAltarUI : UIBaseData
{
    private GrowingRows<CurseOption> options;
    private ScrollView m_scrollView;
    private CurseCommit m_commit;
    private Sprite m_depotIcon;
    private Label m_depotCount;
    private CurseOption? selectedOption;
    private Handle eventHandle;

    protected override void Initialize()
    {
        options = new GrowingRows<CurseOption>(
            Node.Need("content/options/grid"), (row, _) => new CurseOption(row, HandleOnClickOption));
        m_scrollView = Node.Need<ScrollView>("content/options");
        m_commit = new CurseCommit(Node.Need("content/commit"), HandleCommitChoose);
        m_depotIcon = Node.Need<Sprite>("depot/icon");
        m_depotCount = Node.Need<Label>("depot/count");
        Node.OnClick("content/Close", closeSelf);
    }

    protected override void ShowImp()
    {
        eventHandle = args as Handle? ?? Handle.INVALID;
        m_commit.SetActive(false);
        // Sorted by id, so that the rows don't depend on the order of the table's collection.
        List<CurseAltarOptionInfo> offers = [.. CurseAltarOptionInfoReader.getInstance().getAllItem().Values.OrderBy(static offer => offer.id)];
        options.show(offers, (option, offer) => option.SetData(offer, eventHandle));
        Node.Need<Grid>("content/options/grid").Reposition();
        m_scrollView.ResetPosition();
        // Has to follow options.show, because it sets the light on the rows shown now.
        select(null);
        UpdateDepotInfo();
    }

    /// <summary>Shows how much the hero has of what the altar asks for.</summary>
    private void UpdateDepotInfo()
    {
        // One icon and count serve the whole screen, so the first cost with a nonzero count
        // decides: counts of 0, 3 and 5 give the item of the 3. If every count is 0, both widgets
        // stay as they were.
        var costs = CurseAltarOptionInfoReader.getInstance().getAllItem().Values.Select(option => option.costItem);
        if (costs.FirstOrDefault(cost => cost.costItemCount != 0) is not { } cost)
            return;
        var item = CurseOption.itemOf(cost);
        debuger.assert(item != null, $"The curse altar costs the unknown item {cost.costItem}.");
        m_depotIcon.showIcon(item);
        m_depotCount.setNumber(CurseOption.getStock(cost));
    }

    private void select(CurseOption? selected)
    {
        selectedOption = selected;
        foreach (var option in options.shown)
            option.Light(option == selected);
    }

    private void HandleOnClickOption(CurseOption option)
    {
        // Comes before the checks, because SendAction takes the offer from selectedOption, also
        // when it runs later from the confirmation.
        select(option);
        option.SetData(option.info, eventHandle); // A teammate may have paid for all since the screen opened.
        if (!option.canAfford)
        {
            var lacking = CurseOption.itemOf(option.info.costItem)?.name.getText();
            Toast.middle(StringTable.getText("{0}不足").format(lacking));
            m_commit.SetActive(false);
        }
        else if (option.info.confirm == 0 || option.costCount == 0)
        {
            // An offer that is free at the moment is sent without asking, even if its table row
            // wants a confirmation.
            SendAction();
        }
        else
        {
            m_commit.SetInfo(option.info.confirmText);
            m_commit.SetActive(true);
        }
    }

    /// <summary>
    /// Cancelling clears the selection and leaves the screen open for another choice; confirming
    /// sends and closes.
    /// </summary>
    private void HandleCommitChoose(bool isConfirmed)
    {
        m_commit.SetActive(false);
        if (isConfirmed)
            SendAction();
        else
            select(null);
    }

    private void SendAction()
    {
        if (selectedOption != null)
            HudActions.selectCurse(eventHandle, selectedOption.index);
        closeSelf();
    }

    private sealed class CurseCommit
    {
        private readonly Node m_gameObject;
        private readonly Label m_lbl_text;

        public CurseCommit(Node go, Action<bool> onChoose)
        {
            m_gameObject = go;
            m_lbl_text = go.Need<Label>("Info/Text/Label");
            go.OnClick("Button/Confirm", () => onChoose(true));
            go.OnClick("Button/Cancel", () => onChoose(false));
        }

        public void SetActive(bool active) => m_gameObject.Active = active;

        public void SetInfo(string? text) => m_lbl_text.SetText(text);
    }
}
