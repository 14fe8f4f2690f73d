/*
 * Holds the two drawing helpers of the compass widget: GemCell draws one gem cell, and Ability
 * draws one slot's name and required gems. Both only display what the widget passes in.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.taoismCompass;

public sealed partial class TaoismCompass
{
    private sealed class GemCell(Node icon)
    {
        private readonly Sprite m_gem_sp = icon.Need<Sprite>();
        private readonly TweenAlpha m_tweenAlpha = icon.Need<TweenAlpha>();

        private Node slot => icon.Parent!;

        public void show(int gem)
        {
            // Resets the cell's effect, so an effect meant to be seen must be played after show.
            play(UIParticle.Type.IDLE);
            CompassScreens.showGem(m_gem_sp, gem);
        }

        public void play(UIParticle.Type effect) => UIParticle.playParticle(slot, effect);

        /// <summary>Returns the corner that the cell is drawn in, which changes while its ring is turned.</summary>
        public int getDataPos() => (icon.WorldPosition - slot.Parent!.WorldPosition) switch
        {
            { X: > 0, Y: > 0 } => 1,
            { X: > 0 } => 2,
            { Y: > 0 } => 0,
            _ => 3,
        };

        /// <summary>
        /// A stopped tween leaves the alpha wherever it was, so it is put back to 1.
        /// </summary>
        public void setTweenAlphaEnable(bool isPulsing)
        {
            m_tweenAlpha.Enabled = isPulsing;
            if (!isPulsing)
                m_gem_sp.Alpha = 1;
        }
    }

    private sealed class Ability(Node root)
    {
        private readonly Label m_name = root.Need<Label>("Info/name");
        private readonly Sprite[] m_gems = CompassScreens.getSprites(root.Need("Info/requirement"));

        public void play(UIParticle.Type effect) => UIParticle.playParticle(root, effect);

        /// <param name="name">Null if the gems form no pattern.</param>
        public void show(string? name, ReadOnlySpan<int> gems)
        {
            // Counts only gems that have an icon, and the count picks the name's colour. Three
            // requirements with one empty cell give 2; without a pattern the colour is that of 0.
            var gemCount = 0;
            for (var i = 0; i < Math.Min(gems.Length, m_gems.Length); i++)
            {
                CompassScreens.showGem(m_gems[i], gems[i], CompassScreens.EMPTY_GEM);
                gemCount += CompassScreens.findGemIcon(gems[i]) == null ? 0 : 1;
            }

            m_name.Text = name ?? TaoismStringTable.NoAbility;
            m_name.Color = ItemUIUtils.getTaoismAbilityColor(name == null ? 0 : gemCount);
        }
    }
}
