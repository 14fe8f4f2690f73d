using brav.vrk.guild.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.guild;

/// <summary>The dialog that founds a guild, or changes its declaration and icon.</summary>
public sealed class GuildCreateComponent : GuildPane
{
    [RowOf<GuildCreateInfo>] private const uint CREATION_ROW = 1;

    private static readonly Color AFFORDABLE = ItemUIUtils.hexToColor("FFDBBAFF");

    private readonly Label m_title;
    private readonly TextInput m_guildName_input;
    private readonly TextInput m_declaration_input;
    private readonly Sprite m_icon_sp;
    private readonly Node m_cost_go;
    private readonly Label m_mCash_lbl;
    private readonly Label m_gCash_lbl;
    private readonly Label m_set_lbl;
    private readonly WordCheck m_wordCheck = new();

    private EditorType m_editorType;
    private int m_selectIconIndex;

    // The guild's values when editing last began.
    private int m_guildIcon;
    private string m_declaration = "";

    public GuildCreateComponent(Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_title = root.Need<Label>("Title");
        m_guildName_input = root.Need<TextInput>("Name");
        m_declaration_input = root.Need<TextInput>("Declaration");
        m_icon_sp = root.Need<Sprite>("Icon");
        m_cost_go = root.Need("Cost");
        m_mCash_lbl = root.Need<Label>("Cost/Diamonds/Num");
        m_gCash_lbl = root.Need<Label>("Cost/Gold/Num");
        m_set_lbl = root.OnClick("Confirm", onSetGuild).Need<Label>("Label");
        root.OnClick("ChangeIcon", new GuildIconComponent(root.Need("Icons"), setLock, setIcon).show);
        root.OnClick("Close", onClose);
    }

    public enum EditorType
    {
        CreateGuild,
        Editor,
    }

    private static GuildCreateInfo? rules => GuildCreateInfoReader.getInstance().getItem(CREATION_ROW);

    public void show(EditorType editorType)
    {
        m_editorType = editorType;
        var isFounding = editorType == EditorType.CreateGuild;
        setActive(true);
        m_guildName_input.Node.Need<TouchArea>().Enabled = isFounding;
        m_guildName_input.Node.Need<Sprite>().Enabled = isFounding;
        m_guildName_input.Node.Need("Limit").Active = isFounding;
        m_cost_go.Active = isFounding;
        m_title.Text = isFounding ? GuildStringTable.CreateGuild : GuildStringTable.ModifyGuild;
        m_set_lbl.Text = isFounding ? GuildStringTable.Create : GuildStringTable.Modify;
        if (isFounding)
            updateCash();
        else
            (m_guildIcon, m_declaration) = (mainInfo.data.icon, mainInfo.data.declaration);
        m_guildName_input.Value = isFounding ? "" : mainInfo.getGuildRealName();
        m_declaration_input.Value = isFounding ? "" : m_declaration;
        setIcon(m_guildIcon);
    }

    private static void showPrice(Label label, CostDetail cost, int balance)
    {
        label.Text = $"{cost.costItemCount}";
        label.Color = balance < cost.costItemCount ? BagUIUtils.LACKCOLOR : AFFORDABLE;
    }

    private static bool checkCondition()
    {
        if (LocalPlayer.hero is not { } hero || rules is not { costs: [var diamonds, var gold, ..] } info)
            return false;
        if (hero.attribute.level < info.needLevel)
        {
            Toast.low(GuildStringTable.CreateLevelLimit.format(info.needLevel));
            return false;
        }
        if (!BagUIUtils.checkCost(diamonds, hero, showToast: true) || !BagUIUtils.checkCost(gold, hero, showToast: true))
            return false;
        if (guild.getRejoinWait() > 0)
        {
            Toast.low(GuildStringTable.CreateTimeLimit.format(GuildTexts.rejoinHours));
            return false;
        }
        return true;
    }

    private void setIcon(int index)
    {
        m_selectIconIndex = index;
        m_icon_sp.showEmblem(index);
    }

    private void updateCash()
    {
        if (LocalPlayer.hero is not { } hero || rules is not { costs: [var diamonds, var gold, ..] })
            return;
        showPrice(m_mCash_lbl, diamonds, LocalPlayer.account!.userData.mcash);
        showPrice(m_gCash_lbl, gold, hero.asHero().charDetailData.gcash);
    }

    private void onSetGuild()
    {
        if (m_editorType == EditorType.Editor)
            checkDeclaration(doModifyGuild);
        else if (m_guildName_input.Value == "")
            Toast.low(GuildStringTable.InputGuildName);
        else if (checkCondition())
            m_wordCheck.checkName(m_guildName_input, name => checkDeclaration(declaration => doCreateGuild(name, declaration)));
    }

    private void checkDeclaration(Action<string> onPassed)
    {
        if (LocalPlayer.hero is { } hero)
            m_wordCheck.checkText(
                m_declaration_input, GuildStringTable.DeclarationForbid, hero.asHero().charDetailData.nickname, onPassed);
    }

    private void doCreateGuild(string name, string declaration)
    {
        request(new CreateGuildCommand(name, declaration, (byte)m_selectIconIndex));
        onClose();
    }

    private void doModifyGuild(string declaration)
    {
        var isNewText = declaration != m_declaration;
        var isNewIcon = m_selectIconIndex != m_guildIcon;
        if (!isNewText && !isNewIcon)
        {
            Toast.low(GuildStringTable.SameContent);
            return;
        }

        if (isNewText)
            request(new GuildDeclarationCommand(declaration, unlock: !isNewIcon));
        if (isNewIcon)
            request(new ChangeGuildIcon((byte)m_selectIconIndex, unlock: true));
        onClose();
    }
}
