using Engine;
using Engine.Widgets;
using static ProtoC.AUTHORITY_TYPE;

namespace game.ui.uidata.guild;

/// <summary>The dialog that shows which office has which right.</summary>
public sealed class JobFuncComponent : GuildPane
{
    private static readonly AUTHORITY_TYPE[] COLUMNS = [AUT_NOTICE, AUT_FORBIDDENSPEAK, AUT_AUDIT, AUT_KICKUSER, AUT_APPOINTMENT];

    private readonly Node m_offices;

    public JobFuncComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_offices = root.Need("Offices");
        root.OnClick("Close", onClose);
    }

    public void show()
    {
        setActive(true);
        foreach (var (position, row) in m_offices.Children.Index())
        {
            foreach (var (mark, right) in row.Need("Marks").Children.Zip(COLUMNS))
                mark.Active = GuildAuthorityInfoReader.getInstance().checkRoot(position, right);
        }
    }
}
