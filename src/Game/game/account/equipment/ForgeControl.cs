using brav.vrk.battle.logic.equip.etc;
using game.ui.uidata.bag;

namespace brav.vrk.account;

/// <summary>The drawings that the forge and the guild's blacksmith offer, each list sorted by id.</summary>
public sealed class ForgeControl
{
    private readonly List<ForgeEquipData> m_normalForgeEquipDataList = [];
    private readonly List<ForgeEquipData> m_guildForgeEquipDataList = [];

    /// <summary>The blacksmith level that the guild list was last built for.</summary>
    private int m_guildSmithLevel = -1;

    public List<ForgeEquipData> getNormalForgeEquipDataList()
    {
        if (m_normalForgeEquipDataList.Count == 0)
            addDrawings(
                m_normalForgeEquipDataList, DrawingInfoReader.getInstance().getAllItem().Keys.Where(id => !checkIsGuild(id)));
        return m_normalForgeEquipDataList;
    }

    /// <summary>The list only grows: a drawing stays listed when the blacksmith's level falls.</summary>
    public List<ForgeEquipData> getGuildForgeEquipDataList()
    {
        if (GameDataCenter.getInstance().currentAccount?.guildControl is not { } guild)
            return m_guildForgeEquipDataList;

        int level = guild.getDevelopmentLevel(guild.getDevelopment(DEVELOPMENT_TYPE.DET_BLACKSMITH));
        if (level == m_guildSmithLevel)
            return m_guildForgeEquipDataList;

        m_guildSmithLevel = level;
        IEnumerable<GuildBlackSmithInfo> unlocked = GuildBlackSmithReader.getInstance().getAllItem().Values.Where(
            row => row.id <= level);
        addDrawings(m_guildForgeEquipDataList, unlocked.SelectMany(static row => row.itemList));
        return m_guildForgeEquipDataList;
    }

    /// <summary>Whether only a guild's blacksmith forges the drawing.</summary>
    public static bool checkIsGuild(uint drawingID) =>
        GuildBlackSmithReader.getInstance().getAllItem().Values.Any(row => row.itemList.Contains(drawingID));

    private static void addDrawings(List<ForgeEquipData> list, IEnumerable<uint> drawingIDs)
    {
        foreach (uint id in drawingIDs)
            if (DrawingInfoReader.getInstance().getItem(id) is { } drawing && !list.Exists(entry => entry.getID() == id))
                list.Add(new(drawing));
        list.Sort(ForgeEquipData.compare);
    }
}
