using brav.vrk.mokuai.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>One row for each attribute group of a block. Those that can be unlocked can be chosen.</summary>
internal sealed class UnlockInfoComponent
{
    private readonly ScrollView m_scrollView;
    private readonly Grid m_grid;
    private readonly GrowingRows<GenerateInfoItem> m_mgItem;
    private readonly Action<MokuaiGenerateInfo> m_onSelect;

    /// <summary>The row chosen last. It outlasts the redraw after an unlock, to play the effect.</summary>
    private GenerateInfoItem? m_selectedItem;

    public UnlockInfoComponent(Node go, Action<MokuaiGenerateInfo> onSelect)
    {
        m_scrollView = go.Need<ScrollView>();
        m_grid = go.Need<Grid>("Grid");
        m_onSelect = onSelect;
        m_mgItem = new GrowingRows<GenerateInfoItem>(go.Need("Grid"), (row, _) => new GenerateInfoItem(row, onSelectItem));
    }

    public void setData(Mokuai block)
    {
        List<MokuaiAttr> groups = [.. block.attrs.DistinctBy(static entry => entry.generateID)];
        m_mgItem.show(groups, (row, first) => row.setData(block, first));
        m_grid.Reposition();
        m_scrollView.ForgetBounds();
        m_scrollView.Restrict(instantly: true);
    }

    /// <summary>Returns false if no group can be unlocked yet.</summary>
    public bool selectFirstEnableUnlock()
    {
        if (m_mgItem.shown.FirstOrDefault(static row => row.unlockable != null) is not { } first)
            return false;
        onSelectItem(first);
        return true;
    }

    public void playParticle() => m_selectedItem?.playParticle(UIParticle.Type.ACTIVE);

    /// <summary>Ends the effect of an earlier unlock.</summary>
    public void resetParticles()
    {
        foreach (GenerateInfoItem row in m_mgItem.shown)
            row.playParticle(UIParticle.Type.IDLE);
    }

    private void onSelectItem(GenerateInfoItem chosen)
    {
        m_selectedItem = chosen;
        foreach (GenerateInfoItem row in m_mgItem.shown)
            row.highlight(row == chosen);
        m_onSelect(chosen.unlockable!);
    }

    private sealed class GenerateInfoItem
    {
        private readonly Node m_go;
        private readonly Button m_button;
        private readonly Label m_label;

        public GenerateInfoItem(Node go, Action<GenerateInfoItem> onSelect)
        {
            m_go = go;
            m_label = go.Need<Label>("Label");
            m_button = go.Need<Button>("Bg");
            go.OnClick("Bg", () =>
            {
                if (m_button.Look == ButtonLook.Normal)
                    onSelect(this);
            });
        }

        /// <summary>The row's group if it is inactive and the block has reached its level, else null.</summary>
        public MokuaiGenerateInfo? unlockable { get; private set; }

        /// <param name="first">The group's first entry.</param>
        public void setData(Mokuai block, MokuaiAttr first)
        {
            MokuaiGenerateInfo? group = first.active == 0
                ? MokuaiGenerateReader.getInstance().getItem(first.generateID)
                : null;
            unlockable = group?.level <= block.level ? group : null;
            m_button.IsEnabled = unlockable != null;
            m_label.Text = BagUIUtils.getMokuaiAttr(block.attrs, block.level, useBBCode: false, first.generateID);
        }

        public void highlight(bool isChosen)
        {
            if (unlockable != null)
                m_button.SetLook(isChosen ? ButtonLook.Pressed : ButtonLook.Normal);
        }

        public void playParticle(UIParticle.Type type) => UIParticle.playParticle(m_go, type);
    }
}
