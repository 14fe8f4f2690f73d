using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata;

/// <summary>Names and styles a new character.</summary>
public sealed class CreateRoleUIData : UIBaseData
{
    private const int NAME_TAKEN = 3;

    private RolePreview m_rolePreview;
    private NicknameInput m_name;
    private BirthdayInput m_birthday;
    private OptionGroup m_hairStyle;
    private OptionGroup m_hairColor;
    private OptionGroup m_skinColor;
    private OptionGroup m_eyeColor;
    private RequestLock m_creating;

    /// <summary>The id of the new character, which is the number of characters before it.</summary>
    private int m_slot;

    private static int characterCount => LocalPlayer.account?.getCharacterList().Count ?? 0;

    protected override void Initialize()
    {
        m_rolePreview = new RoleStage(Node.Need("3d"), Node.Need("dragArea")).preview;
        m_hairStyle = new OptionGroup(Node.Need("bg2/hairStyle/Grid"), showHairIcon, wearHair);
        m_hairColor = bindColors("hairColor", ColorPresetInfoReader.Type.Hair, RolePreview.ColorPart.Hair);
        m_skinColor = bindColors("skinColor", ColorPresetInfoReader.Type.Skin, RolePreview.ColorPart.Skin);
        m_eyeColor = bindColors("eyeColor", ColorPresetInfoReader.Type.Eye, RolePreview.ColorPart.Eye);
        m_birthday = new BirthdayInput(
            Node.Need<TextInput>("bg2/roleinfo/spr_roleMonth"), Node.Need<TextInput>("bg2/roleinfo/spr_roleDay"));

        var nameInput = Node.Need<TextInput>("bg2/roleinfo/spr_roleName");
        m_name = new NicknameInput(nameInput);
        nameInput.FocusChanged += onSelectName;

        m_creating = new RequestLock(isHeld => enableButtons(!isHeld));
        Node.OnClick("create/button", onClickCreate);
        Node.OnClick("close", closeSelf);
        registerEvent<TokenLoginCommand.FinishEvent>(_ => closeIfCreated());
    }

    protected override void ShowImp()
    {
        m_slot = characterCount;
        enableButtons(true);
        m_rolePreview.clear();
        m_name.text = "";
        m_birthday.reset();
        foreach (var group in (ReadOnlySpan<OptionGroup>)[m_hairColor, m_skinColor, m_eyeColor, m_hairStyle])
            group.choose(0);
    }

    private static void showHairIcon(Node option, uint style)
    {
        if (HairStylePresetInfoReader.getInstance().getItem(style) is { } preset)
            ItemUIUtils.setIcon(option.Need<Sprite>("icon"), preset.icon, (UIATLAS_TYPE)preset.atlasType);
    }

    private void wearHair(uint style) => m_rolePreview.changePart(
        RolePreview.CombinePart.Head, HairStylePresetInfoReader.getInstance().getItem(style)?.assetPath, updateColor: true);

    private OptionGroup bindColors(string name, ColorPresetInfoReader.Type presets, RolePreview.ColorPart part)
    {
        return new OptionGroup(
            Node.Need($"bg2/{name}/Grid"),
            initOption: (option, id) => option.Need<Sprite>("bg").Color = colorOf(id),
            apply: id => m_rolePreview.setColor(part, colorOf(id)));

        Color colorOf(uint id) => ColorPresetInfoReader.getItem(id, presets)?.toEngineColor() ?? Color.Black;
    }

    private void enableButtons(bool enable)
    {
        Node.Need<Button>("create/button").IsEnabled = enable;
        Node.Need<Button>("close").IsEnabled = enable;
    }

    /// <summary>The server may have created the character just before the connection was lost.</summary>
    private void closeIfCreated()
    {
        if (characterCount > m_slot)
            showCreated();
    }

    /// <summary>Returns to the account's characters, with the new one selected.</summary>
    private void showCreated()
    {
        UIModule.getInstance().getUIData<SelectRoleUIData>()?.args = m_slot;
        closeSelf();
    }

    private void onSelectName(TextInput input)
    {
        // The create button checks the name itself.
        var pressesCreate = Touches.Current?.Current == Node.Need("create/button");
        if (!input.IsSelected && input.Value != "" && !pressesCreate && Node.Active)
            m_name.check(_ => { });
    }

    private void onClickCreate()
    {
        if (m_name.text == "")
        {
            Toast.low(RoleStringTable.NameCannotEmpty);
            return;
        }

        enableButtons(false);
        m_name.check(name =>
        {
            if (name == null)
                enableButtons(true);
            else
                doCreateRole(name);
        });
    }

    private void doCreateRole(string name)
    {
        m_creating.send(new CreateCharacterCommand(new CharacterData
        {
            characterID = (ulong)m_slot,
            nickname = name,
            level = 1,
            preData = new PreData
            {
                hair = m_hairStyle.chosen,
                hairColor = m_hairColor.chosen,
                skin = m_skinColor.chosen,
                pupilColor = m_eyeColor.chosen,
                month = m_birthday.month,
                day = m_birthday.day,
            },
        }));
    }

    [RegisterEvent(typeof(CreateCharacterEvent))]
    public sealed class onCreateCharacterEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            var answer = (CreateCharacterEvent)e;
            if (!answer.success)
            {
                var reason = answer.code == NAME_TAKEN ? RoleStringTable.RepeatName : null;
                Toast.low($"{RoleStringTable.CreatedRoleFail}{reason}");
                return;
            }
            Toast.low(RoleStringTable.CreatedRoleSucceed);
            UIModule.getInstance().getUIData<CreateRoleUIData>()?.showCreated();
        }
    }
}
