/*
 * Guards the byte layout of network messages. A sample names a case, builds a message and gives
 * the expected body in hexadecimal. The test dumps the message, compares the bytes, loads them
 * into a new object and dumps that again, so writing and reading are checked against the same
 * text. A second test makes sure that no two message types share an identifier. The private
 * helpers build the nested data that several samples need.
 */
using System.Reflection;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.net.messages;

public class MessageLayoutTests : GameFixture
{
    /// <summary>
    /// Spaces in the hexadecimal text merely group fields. Numbers are written lowest byte first,
    /// so -2 is FEFFFFFF and 258 is 02010000, and texts end in a zero byte, so "go" is 676F00. Some
    /// fields depend on others: a timestamp answer with code 3 stops after the code, while a
    /// SelectWorld answer still carries its complain value. An invalid Handle is FFFFFFFF without
    /// the eight bytes that follow a valid one. RIT_CHIP has no body, so its type byte 0E stands
    /// alone.
    /// </summary>
    public static readonly TheoryData<string, Func<Packable>, string> Samples = new()
    {
        { "no fields", () => new P_CS_GetTimeZone_Req(), "" },
        {
            "numbers, lists and texts",
            () => new P_CB_CreateBattle_Req
            {
                floor = -2, instanceType = 3, isMatch = true, mode = 2, startFloor = 1,
                unitHpInfo = [new UnitHpInfo { unitID = 7, hp = 50 }], raidID = 258, reason = "go",
            },
            "FEFFFFFF 03 00 01 02 01000000  01 07000000 32000000  02010000 00 00000000 00 676F00"
        },
        { "success", () => new P_SC_SnycTimestamp_Ack { timestamp = 0x0102030405060708 }, "0000 0807060504030201" },
        { "failure", () => new P_SC_SnycTimestamp_Ack { code = 3, timestamp = 1 }, "0300" },
        { "failure with a reason", () => new P_SC_SelectWorld_Ack { code = 13, complain = 5 }, "0D00 05000000" },
        { "bytes", () => new P_CS_UploadFileData_Ntf { data = new TinyBinary { m_buff = [1, 2, 3] } }, "0300 010203" },
        {
            "a friend who is offline",
            () => new P_SC_InviteFriend_Ntf { info = friend(FRIEND_STATE.FS_OFFLINE) },
            "0900000000000000 00 00  01 01 E998BF00 FFFF 02000000"
        },
        {
            "a friend who plays",
            () => new P_SC_InviteFriend_Ntf { info = friend(FRIEND_STATE.FS_BATTLE) },
            "0900000000000000 00 02  01 01 E998BF00 FFFF 02000000  01"
        },
        {
            "rewards, one without a body",
            () => new P_SC_LotteryActivity_Ntf
            {
                itemList =
                [
                    new RewardItem { type = (byte)REWARD_ITEM_TYPE.RIT_EXP, body = { exp = new() { count = 5 } } },
                    new RewardItem { type = (byte)REWARD_ITEM_TYPE.RIT_CHIP },
                ],
            },
            "02  01 05000000  0E"
        },
        {
            "a direction",
            () => action(ActionType.AT_SET_DIRECTION, new() { setDirection = new() { direction = VInt3.right } }),
            "01000000 02000000 18  0000000001000000 0000000000000000 0000000000000000"
        },
        {
            "units, one of them nobody",
            () => action(ActionType.AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [new Handle(4, 6), Handle.INVALID] } }),
            "01000000 02000000 0E  02 04000000 0600000000000000 FFFFFFFF  00"
        },
        {
            "a quest with a condition",
            () => new P_SC_AcceptQuest_Ntf { quest = new Quest { id = 1, objects = [objective()] } },
            "01000000 00  0100  00 00 00000000  0400 64000000 0100 1500 03  0400 00000000 0000  00000000"
        },
        {
            "a hero's state, with an empty skill slot",
            () => new P_CB_UnitBattleData_Ntf { data = heroState() },
            "0000 0A00000000000000 0000 0000 00 00000000" + " 0000 0000 0000 0000 0000 0000 0000" + " 00 00"
            + " 02 00 01 01000000 0200 03 FF" + " 00 00" + " 07000000 00" + " 00000000 00000000 00000000 00000000 00 00 00"
            + " 00000000 06" + new string('0', 6 * 8) + " 00 FFFFFFFF FFFFFFFF" + " 00 00 00" + " 00000000 00000000 00000000"
        },
    };

    /// <summary>
    /// A sample holds a function, not a message, so the object is built inside the test run that
    /// uses it.
    /// </summary>
    [Theory]
    [MemberData(nameof(Samples))]
    public void A_message_is_written_and_read_in_its_layout(string name, Func<Packable> create, string bytes)
    {
        var message = new Message();
        var sent = create();
        // ID must leave the message with an empty body, since the same instance is filled a second
        // time below. The number 1 is arbitrary: the comparison skips the header.
        sent.dump(message.ID(1));
        // The name is part of the compared pair so that a failure shows which sample broke.
        Assert.Equal((name, bytes.Replace(" ", "")), (name, bodyOf(message)));

        // The new object has the sent one's runtime type and holds nothing from it. A field that
        // load misses keeps its default and shows up in the second dump if the sample gave it
        // another value.
        var read = (Packable)Activator.CreateInstance(sent.GetType())!;
        read.load(message);
        // Bytes left over mean that load read less than dump wrote.
        Assert.Equal(0, message.getRemainingRData());
        // Comparing bytes again avoids the need for equality on the message classes.
        read.dump(message.ID(1));
        Assert.Equal((name, bytes.Replace(" ", "")), (name, bodyOf(message)));
    }

    [Fact]
    public void Every_message_has_an_identifier_of_its_own()
    {
        // GetNestedTypes returns public types one level deep. Those without the attribute are
        // helper structures; they yield null and must be removed, or the nulls would count as
        // duplicates.
        var identifiers = typeof(ProtoC).GetNestedTypes()
            .Select(type => type.GetCustomAttribute<MessageAttribute>()?.Id)
            .Where(id => id != null);

        Assert.Distinct(identifiers);
    }

    private static string bodyOf(Message message) => Convert.ToHexString(message.copyData().AsSpan(Types.NETWORK_MSG_HEADER));

    /// <summary>
    /// The nickname takes three bytes in UTF-8, E998BF, plus the closing zero, and level -1 becomes
    /// FFFF. The battle state adds one byte at the end that the offline state lacks.
    /// </summary>
    private static FriendDesc friend(FRIEND_STATE state) => new()
    {
        userID = 9,
        state = (byte)state,
        currentIndex = 1,
        characterList = [new FriendCharacterDesc { index = 1, nickname = "阿", level = -1, achievementStarNum = 2 }],
    };

    /// <summary>
    /// The type decides which member of the body is written, so a caller must fill the member that
    /// belongs to its type. Index and player take the first eight bytes.
    /// </summary>
    private static P_CB_BattleAction_Ntf action(ActionType type, ProtoC.Action.BODY body) =>
        new() { action = new() { index = 1, PlayerID = 2, type = (byte)type, body = body } };

    /// <summary>
    /// The type is set twice because param and data each write their own; it appears as 0400 at the
    /// start of both. The count of 100 is 64000000.
    /// </summary>
    private static QuestObject objective() => new()
    {
        param = new()
        {
            type = (ushort)QuestObjectType.QOT_GET_MONEY,
            count = 100,
            paramList = [new QuestParam { type = (ushort)QuestParamType.QPT_MONEY_TYPE, body = { moneyType = new() { value = 3 } } }],
        },
        data = new() { type = (ushort)QuestObjectType.QOT_GET_MONEY },
    };

    private static UnitBattleDataLua heroState()
    {
        var hero = new BattleUnit();
        // Index 0 is left empty on purpose. The pool is written as a count of 2, a 00 for the
        // empty slot, then 01 and the skill's values; 255 becomes the final FF.
        var skills = new Pool<EquipedSkill> { [1] = new EquipedSkill { index = 1, id = 2, level = 3, equipSlotIndex = 255 } };
        // The collections are empty, so the sample shows the fixed part of the layout. The
        // controls share one hero, and the gas value 7 can be found as 07000000.
        return new()
        {
            hp = 10,
            skills = skills,
            buffList = new(),
            summons = new(),
            itemQuickUseSlots = new(),
            shields = new(),
            magicGas = new(hero) { gas = 7 },
            taoismCompass = new(hero) { revertInfo = new() },
            battleDataControl = new(hero),
            reviveControl = new(hero),
            finalSkill = new(hero),
        };
    }
}
