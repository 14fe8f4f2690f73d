/*
 * Puts each hero on the stand with the same index as in the list, and switches off the stands and
 * previews past its end. With three heroes, indices 3 and 4 are off.
 */
using brav.vrk.account;
using Engine;
using game.ui.common;

namespace game.ui.uidata.mpraid.fubenend;

/// <summary>The figures of up to five heroes.</summary>
public sealed class PingJiaRoleModel(Node go)
{
    /// <summary>
    /// Refilled for each hero just before it goes to that hero's preview.
    /// </summary>
    private readonly RolePreviewData m_previewData = new();

    private readonly (Node stand, RolePreview preview)[] m_previews =
    [
        .. Enumerable.Range(0, AccountTeamRoomControl.PLAYER_COUNT)
            .Select(i => (go.Need($"Floor ({i})"), new RolePreview(go.Need($"3d ({i})/model")))),
    ];

    public void show(List<BattleUnit> heroes)
    {
        foreach (var (index, (stand, preview)) in m_previews.Index())
        {
            stand.Active = index < heroes.Count;
            preview.setActive(stand.Active);
            if (!stand.Active)
                continue;
            m_previewData.setData(heroes[index]);
            preview.setData(m_previewData);
        }
    }
}
