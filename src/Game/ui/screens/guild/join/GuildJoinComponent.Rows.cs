using Engine;
using Engine.Widgets;

namespace game.ui.uidata.guild;

public sealed partial class GuildJoinComponent
{
    /// <summary>A row of the list, or the search result.</summary>
    private sealed class GuildUI(Node row, GuildJoinComponent page) : IGuildRow<GuildData>
    {
        private readonly Sprite m_icon_sp = row.Need<Sprite>("Icon");
        private readonly Label m_name_lbl = row.Need<Label>("Name");
        private readonly Label m_level_lbl = row.Need<Label>("Level");
        private readonly Label m_memberCount_lbl = row.Need<Label>("Members");
        private readonly Label m_host_lbl = row.Need<Label>("President");
        private readonly Node m_join_btn = row.Need<TouchArea>("Apply").Node;
        private readonly Node m_applied_go = row.Need("Applied");
        private readonly Node m_selected_go = row.Need("Selected");

        public void setUI(GuildData data, int index)
        {
            m_icon_sp.showEmblem(data.icon);
            m_name_lbl.Text = GuildTexts.masked(data.realName);
            m_level_lbl.Text = $"{data.level}";
            m_memberCount_lbl.Text = $"{data.members}";
            m_host_lbl.Text = data.ownerName;
            m_applied_go.Active = guild.checkJoined(data.realName);
            m_join_btn.Active = !m_applied_go.Active;
            m_selected_go.Active = data == page.m_selected;
            m_join_btn.OnClick("", () => page.handleApplyGuild(data));
            Listener.Of(row).Clicked = _ =>
            {
                m_selected_go.Active = true;
                page.onClickGuild(data);
            };
        }
    }

    /// <summary>The details of a tapped guild.</summary>
    private sealed class GuildCard : GuildPane
    {
        private readonly Sprite m_icon_sp;
        private readonly Label m_name_lbl;
        private readonly Label m_host_lbl;
        private readonly Label m_member_lbl;
        private readonly Label m_level_lbl;
        private readonly Label m_declaration_lbl;
        private readonly Button m_join_btn;
        private GuildData m_info;

        public GuildCard(Node root, Action<bool> setLock, Action<GuildData> onApplyGuild) : base(root, setLock)
        {
            m_icon_sp = root.Need<Sprite>("Icon");
            m_name_lbl = root.Need<Label>("Name");
            m_host_lbl = root.Need<Label>("President/Value");
            m_member_lbl = root.Need<Label>("Members/Value");
            m_level_lbl = root.Need<Label>("Level/Value");
            m_declaration_lbl = root.Need<Label>("Declaration/Text");
            m_join_btn = root.Need<Button>("Apply");
            root.OnClick("Close", onClose);
            root.OnClick("Apply", () =>
            {
                onClose();
                onApplyGuild(m_info!);
            });
        }

        public void show(GuildData data)
        {
            m_info = data;
            setActive(true);
            m_icon_sp.showEmblem(data.icon);
            m_name_lbl.Text = data.realName;
            m_host_lbl.Text = data.ownerName;
            m_declaration_lbl.Text = data.declaration;
            m_member_lbl.Text = $"{data.members}/{GuildInfoReader.getInstance().getItem(data.level)?.maxMembers}";
            m_level_lbl.Text = $"{data.level}";
            m_join_btn.IsEnabled = !guild.checkJoined(data.realName);
            m_join_btn.Node.Need<Label>("Label").Text = m_join_btn.IsEnabled
                ? GuildStringTable.ApplyJoin
                : GuildStringTable.HasApply;
        }
    }
}
