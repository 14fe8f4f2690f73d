using brav.vrk.account;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The choice of a world: the chosen one with its start button, and the list of all.</summary>
public sealed class WorldChoice
{
    private readonly Node m_group;
    private readonly Node m_panel;
    private readonly Label m_selectedName;
    private readonly ChoiceList m_list;

    private List<WorldData> m_worlds = [];
    private Account m_account;
    private WorldData? m_selected;

    public WorldChoice(Node screen, Action<WorldData> enter)
    {
        m_group = screen.Need("ChooseServer");
        m_selectedName = m_group.Need<Label>("choose/selectedName");
        m_panel = screen.Need("WorldList");
        m_list = new ChoiceList(m_panel.Need("lista"));

        m_panel.OnClick("close", () => m_panel.Active = false);
        m_group.OnClick("choose", showList);
        m_group.OnClick("choose/startGame", () =>
        {
            if (m_selected != null)
                enter(m_selected);
        });
    }

    private string preferenceKey => m_account.account + "AutoSelectWorldID";

    public void setActive(bool active)
    {
        m_group.Active = active;
        m_panel.Active = false;
    }

    /// <summary>Chooses the world that the account used last; a new player gets the newest one.</summary>
    public void show(List<WorldData> worlds, Account account)
    {
        m_worlds = worlds;
        m_account = account;
        if (worlds.Count == 0)
            return;
        var remembered = worlds.Find(world => world.worldID == Preferences.GetInt(preferenceKey));
        onFinishChooseWorld(worlds.Exists(hasCharacters) ? remembered ?? worlds[0] : worlds[^1]);
    }

    public void showList()
    {
        m_panel.Active = true;
        m_list.show(m_worlds.Select(world => new Choice(
            world.desc,
            hasCharacters(world) ? StringTable.getText("已有角色")! : "",
            world == m_selected,
            () => onFinishChooseWorld(world))));
    }

    private bool hasCharacters(WorldData world) =>
        m_account.accountUserBriefDataList.Exists(user => user.worldID == world.worldID && user.characterList.Count > 0);

    private void onFinishChooseWorld(WorldData world)
    {
        m_selected = world;
        Preferences.Set(preferenceKey, world.worldID);
        m_selectedName.Text = world.desc;
        m_panel.Active = false;
    }
}
