/*
 * Draws the raid cards and the guild rows of the raid ranking screen. Both kinds keep a reference
 * to the screen: a card passes its clicks to onClickCard and onClickSubCard, and the screen
 * answers through setUnfolded and markFloor. A guild row reads the screen's m_curType each time it
 * is filled, so that field must be set before the rows are drawn.
 */
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.rank;

namespace game.ui.uidata.guild;

public sealed partial class GuildPaihangbangUIData
{
    /// <summary>A raid in the left list. While it is selected it unfolds a button for each floor.</summary>
    private sealed class RaidCardUI
    {
        private readonly MPRaidInfo m_raid;
        private readonly Label m_card_lbl;
        private readonly Grid m_floors;
        private readonly Node[] m_subCards;

        public RaidCardUI(Node template, MPRaidInfo raid, GuildPaihangbangUIData screen)
        {
            m_raid = raid;
            var card = copy(template, $"Raid ({raid.id})");
            m_card_lbl = card.OnClick("Card", () => screen.onClickCard(this)).Need<Label>("Label");
            m_floors = card.Need<Grid>("Floors");
            // Both the constructor and markFloor pair these buttons with raid.levels by position,
            // so the array must keep one button for each level, in the same order.
            m_subCards = [.. raid.levels.Select(level => copy(m_floors.Node.Children[0], $"Floor ({level.floor})"))];
            foreach (var (button, level) in m_subCards.Zip(raid.levels))
                button.OnClick("", () => screen.onClickSubCard(level.floor));
        }

        /// <summary>
        /// Needs at least one level; RaidRankings.listRaids returns only raids that have some.
        /// </summary>
        public uint firstFloorID => m_raid.levels[0].floor;

        /// <summary>
        /// Lays out only the card's own floors. The caller must reposition the table afterwards,
        /// since unfolding can change the card's height.
        /// </summary>
        public void setUnfolded(bool isUnfolded)
        {
            m_card_lbl.Text = m_raid.name;
            m_floors.Node.Active = isUnfolded;
            m_floors.Reposition();
        }

        public void markFloor(uint floorID)
        {
            foreach (var (button, level) in m_subCards.Zip(m_raid.levels))
            {
                button.Need<Label>("Label").Text = level.name;
                button.Need("Selected").Active = level.floor == floorID;
            }
        }

        /// <summary>
        /// Places the copy under the template's own parent and activates it, so that an inactive
        /// template still gives visible copies.
        /// </summary>
        private static Node copy(Node template, string name)
        {
            var node = template.Clone(template.Parent);
            node.Name = name;
            node.Active = true;
            return node;
        }
    }

    /// <summary>A ranked guild, or the player's own below the list.</summary>
    private sealed class GuildInfoUI(Node row, GuildPaihangbangUIData screen) : IGuildRow<RaidRankData>
    {
        private readonly RankPlace m_place = new(row);
        private readonly Sprite m_icon_sp = row.Need<Sprite>("Icon");
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_time_lbl = row.Need<Label>("Time");
        private readonly Node m_reward_go = row.Need("Reward");
        private readonly Label m_reward_lbl = row.Need<Label>("Reward/Num");

        /// <summary>
        /// The list counts from 0 and places from 1, so index 0 becomes place 1. The click handler
        /// captures this entry and is therefore set again when the recycled row gets another one.
        /// </summary>
        public void setUI(RaidRankData entry, int index)
        {
            show(entry, index + 1, entry.guildRealName);
            row.OnClick("", () => BagUIUtils.showTip(Tip.GuildMpRank, entry, row.WorldPosition));
        }

        public void show(RaidRankData entry, int rank, string name)
        {
            var isByFirstPass = screen.m_curType == RankType.kaihuang;
            // Null means that the place earns nothing: the reward node is hidden, and the
            // interpolated null becomes an empty text.
            var contribution = RaidRankings.findReward(rank, isByFirstPass);
            m_place.show(rank);
            m_icon_sp.showEmblem(entry.guildIcon);
            m_name_lbl.Text = name;
            m_time_lbl.Text = RaidRankings.describeTime(entry, isByFirstPass);
            m_reward_go.Active = contribution != null;
            m_reward_lbl.Text = $"{contribution}";
        }

        /// <param name="own">Null for a player without a guild.</param>
        public void showUnranked(GuildData? own)
        {
            m_place.showUnranked("-");
            m_icon_sp.SpriteName = own == null ? "" : GuildIcons.spriteOf(own.icon);
            m_name_lbl.Text = own?.realName.ToString() ?? GuildTexts.NO_VALUE;
            // The same row may have shown a ranked guild before, so its time and reward have to be
            // cleared.
            m_time_lbl.Text = "";
            m_reward_go.Active = false;
        }
    }
}
