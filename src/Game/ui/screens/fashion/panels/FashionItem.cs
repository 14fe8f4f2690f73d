/*
 * Shows four fashion types in one icon list and serves as base for the weapon panel. showFashion
 * maps the type to a slot, and the checkbox controls that slot's hidden flag, which lives in the
 * try-on set.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.fashion;

/// <summary>Offers head pieces, clothes, back pieces or pets as icons.</summary>
internal class FashionItem : FashionList
{
    private readonly Toggle m_visible;

    public FashionItem(Node go, Action<UIFashionData?> onSelect)
        : base(go, onSelect, static row => row.Children.Select(static item => new ItemObject(item)))
    {
        m_visible = go.Need<Toggle>("Title/Visable");
        m_visible.Changed += onVisableCheckBoxChanged;
    }

    protected override FASHION_SLOT_TYPE showFashion(FASHION_TYPE type) => type switch
    {
        FASHION_TYPE.FT_HEAD => FASHION_SLOT_TYPE.FST_HEAD,
        FASHION_TYPE.FT_CLOTH => FASHION_SLOT_TYPE.FST_CLOTH,
        FASHION_TYPE.FT_DORSUM => FASHION_SLOT_TYPE.FST_DORSUM,
        FASHION_TYPE.FT_PET => FASHION_SLOT_TYPE.FST_PET,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    protected override void refreshComponents()
    {
        base.refreshComponents();
        m_visible.Node.Active = m_slotType != FASHION_SLOT_TYPE.FST_PET;
        // Set silently, so that loading a slot's flag isn't taken for a click by the player.
        m_visible.SetSilently(!tryOn.isInvisible(m_slotType));
    }

    private void onVisableCheckBoxChanged(Toggle toggle)
    {
        tryOn.setupInvisible(m_slotType, !toggle.Value);
        // Reports the unchanged selection again, because that is what redraws the preview with the
        // new flag.
        onSelectFashion(selectedData);
    }
}
