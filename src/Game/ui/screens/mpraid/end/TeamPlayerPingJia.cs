/*
 * Fills one row per hero, in the order of the given list, with the nickname and the best medal.
 * The medal comes from TeamPingJiaCalc and is looked up by handle, so the rows may be in another
 * order than the list that was ranked. Rows past the end of the list are hidden.
 */
using brav.vrk.account;
using brav.vrk.mpraid.etc;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.battle;
using static game.ui.uidata.mpraid.fubenend.TeamPingJiaCalc;

namespace game.ui.uidata.mpraid.fubenend;

/// <summary>The names and medals of up to five heroes.</summary>
public sealed class TeamPlayerPingJia(Node go)
{
    private readonly PlayerPingJia[] m_playerPingJiaArr =
        go.numbered("Player", AccountTeamRoomControl.PLAYER_COUNT, node => new PlayerPingJia(node));

    public void show(List<BattleUnit> heroes, TeamPingJiaCalc evaluation)
    {
        foreach (var (index, row) in m_playerPingJiaArr.Index())
        {
            row.setActive(index < heroes.Count);
            if (index >= heroes.Count)
                continue;
            var medal = evaluation.getMetalInfo(heroes[index].handle);
            row.setData(heroes[index].nickname(), medal);
        }
    }

    private sealed class PlayerPingJia(Node row)
    {
        /// <summary>By place. Index 0 is for every other result.</summary>
        private static readonly Color[] METAL_COLOR =
            [new Rgba(255, 223, 1), new Rgba(255, 223, 1), new Rgba(225, 250, 255), new Rgba(193, 161, 50)];

        private readonly Label m_name = row.Need<Label>("Name");
        private readonly Label m_pingjia = row.Need<Label>("Pingjia_Bg/Label");
        private readonly Sprite m_metalSprite = row.Need<Sprite>("Pingjia_Bg");

        public void setActive(bool active) => row.Active = active;

        public void setData(string playerName, MetalInfo medal)
        {
            m_name.Text = playerName;
            // MetalInfo.INVALID has COUNT, which is 8, as its dimension, so a hero without a medal
            // gets the name stored under key 8.
            m_pingjia.Text = MPRaidRankInfoReader.getInstance().getItem((byte)medal.dimension)!.name;
            // Places 1 to 3 pick their own colour. Place 4 and the 255 of MetalInfo.INVALID lie
            // outside the array and fall back to index 0.
            m_metalSprite.Color = METAL_COLOR[medal.level < METAL_COLOR.Length ? medal.level : 0];
        }
    }
}
