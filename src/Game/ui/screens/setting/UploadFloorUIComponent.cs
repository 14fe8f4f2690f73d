using brav.uploadfile;
using Engine;
using Engine.Widgets;

namespace ui.uidata.setting;

/// <summary>The developers' popup that uploads the logs of one of today's battles.</summary>
internal sealed class UploadFloorUIComponent
{
    private readonly Node m_node;
    private readonly Grid m_grid;
    private readonly Node m_floorObject;
    private readonly TextInput m_input;

    public UploadFloorUIComponent(Node node)
    {
        m_node = node;
        m_grid = node.Need<Grid>("grid");
        m_floorObject = node.Need("floor");
        m_input = node.Need<TextInput>("UserName/spr_userName");
        node.OnClick("bg1", () => node.Active = false);
        node.OnClick("Okbutton", () => upload(m_input.Value, SettingStringTable.StartUpload));
    }

    public void show()
    {
        m_grid.Node.DestroyChildren();
        foreach (var (battleTime, floor) in UploadFiles.getFloors())
        {
            var button = m_floorObject.Clone(m_grid.Node).OnClick("", () => upload(battleTime, SettingStringTable.StartCompress));
            button.Active = true;
            button.Need<Label>("Label").Text = $"{battleTime}-{floor}";
        }
        m_grid.Reposition();
        m_input.Value = "";
        m_node.Active = true;
    }

    private static void upload(string battleTime, string? notice)
    {
        if (battleTime.Length == 0)
            return;
        UploadFiles.zip(battleTime);
        Toast.low(notice, ToastLength.Long);
    }
}
