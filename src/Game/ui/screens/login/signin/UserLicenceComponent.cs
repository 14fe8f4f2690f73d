using brav.conf;
using brav.setting;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The box with which the player accepts the licence and the privacy policy, and the links to both.</summary>
public sealed class UserLicenceComponent
{
    private readonly Node m_root;
    private readonly Toggle m_commitCheck;
    private readonly Node[] m_touchables;

    public UserLicenceComponent(Node root)
    {
        m_root = root;
        m_commitCheck = root.Need<Toggle>("checkBox");
        m_commitCheck.SetSilently(GameQualitySetting.Instance.commitUserLicence);
        m_commitCheck.Changed += onChanged;
        m_touchables =
        [
            m_commitCheck.Node,
            root.OnClick("checkBox/UserLicence", SarvidoSdk.Instance.ShowLicense),
            root.OnClick("checkBox/Privacy", SarvidoSdk.Instance.ShowPrivacy),
        ];
    }

    /// <summary>Channels that hide the box need no agreement.</summary>
    public bool isAgree => !m_root.Active || m_commitCheck.Value;

    public void setLockChange(bool isLocked)
    {
        foreach (var node in m_touchables)
            node.Need<TouchArea>().Enabled = !isLocked;
    }

    private static void onChanged(Toggle box)
    {
        GameQualityUtils.setCommitUserLicence(box.Value);
        PlayerConfigCenter.save();
    }
}
