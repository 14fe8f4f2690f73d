/*
 * Turns calls into request messages for the server and hands them to send. Methods with data fill
 * a message object; those without pass only a message constant. Nothing is returned or awaited
 * here, so a caller learns the outcome from the server's answer. Uploads, saved values and error
 * logs are spread over several messages, whose order the caller has to keep.
 */
namespace brav.vrk.battle.logic.net;

// Requests: sign-in, characters, custom values, time and reports.
public partial class BattleSession
{
    /// <summary>
    /// The parameter hides the class named version, so the caller decides which version is sent;
    /// doLogin and the other logins without such a parameter send version.VERSION.
    /// </summary>
    public void doCreateAccount(string username, string password, string version) =>
        send(new P_CS_CreateAccount_Req { username = username, password = password, version = version });

    public void doLogin(string username, string password) =>
        send(new P_CS_Login_Req { username = username, password = password, version = version.VERSION });

    public void doDebugLogin(string username) =>
        send(new P_CS_DebugLogin_Req { username = username, version = version.VERSION });

    public void doTokenLogin(int userID, string token, DeviceData data, bool isSvLogin) =>
        send(new P_CS_LoginToken_Req
        {
            data = data,
            isSvLogin = isSvLogin,
            userID = userID,
            token = token,
            version = version.VERSION,
        });

    public void doSelectWorld(int worldID) => send(new P_CS_SelectWorld_Req { worldID = worldID });

    public void sendUploadFileReq(string filename, int size, int offset) =>
        send(new P_CS_UploadFile_Req { filename = filename, size = size, offset = offset });

    /// <summary>
    /// The data carries neither a file name nor an offset, so it only makes sense after
    /// sendUploadFileReq has given them.
    /// </summary>
    public void sendUploadFileData(TinyBinary data) => send(new P_CS_UploadFileData_Ntf { data = data });

    /// <summary>
    /// The index is narrowed to a byte and must lie between 0 and 255.
    /// </summary>
    public void doUnlockCharacter(int index) => send(new P_CS_UnlockCharSolt_Req { index = (byte)index });

    /// <summary>
    /// The index is narrowed from ulong to int, as in doSelectCharacter, so it has to fit into an
    /// int for both to mean the same character.
    /// </summary>
    public void doCreateCharacter(ulong characterIndex, string nickname, PreData preData) =>
        send(new P_CS_CreateCharacter_Req
        {
            characterIndex = (int)characterIndex,
            nickname = nickname,
            preData = preData,
        });

    public void doSelectCharacter(ulong characterIndex) =>
        send(new P_CS_SelectCharacter_Req { characterIndex = (int)characterIndex });

    public void doChangeRecordSelectCharacter() => send(CS_GETCHANGEINDEX_REQ);

    public void doLoadCustomData() => send(CS_LOADCUSTOMDATA_REQ);

    /// <summary>
    /// Opens a run of saved values: the caller sends this, then doSaveNormalValue for each key,
    /// then doStopSaveData.
    /// </summary>
    public void doStartSaveData() => send(CS_SAVEDATASTART_NTF);

    public void doStopSaveData() => send(CS_SAVEDATAEND_REQ);

    public void doSaveNormalValue(string key, string value) =>
        send(new P_CS_SaveCustomData_Ntf { key = key, value = value });

    public void doDeleteCustomData(List<string> keys) => send(new P_CS_DeleteCustomData_Ntf { keys = keys });

    public void doGetUuid() => send(CS_GETUUID_REQ);

    /// <summary>
    /// Begins an error log with its MD5 text. The log itself follows through sendClientErroLogNtf,
    /// whose messages carry only text, and sendClientErroLogEndReq closes it.
    /// </summary>
    public void sendClientErroLogStartReq(string md5Text) => send(new P_CS_ClientErrorLogStart_Req { md5 = md5Text });

    public void sendClientErroLogEndReq() => send(CS_CLIENTERRORLOGEND_REQ);

    public void sendClientErroLogNtf(string error) => send(new P_CS_ClientErrorLog_Ntf { error = error });

    public void doCharacterLogout() => send(CS_CHARACTERLOGOUT_REQ);

    public void sendGetTimeReq() => send(CS_GETTIMEZONE_REQ);

    public void sendDelayTimeReq() => send(CS_SNYCTIMESTAMP_REQ);

    public void doExpChangeReq(int exp, int level) => send(new P_CS_ExpChange_Req { exp = exp, level = level });

    public void sendGetTimeZoneReq() => send(CS_GETTIMEZONE_REQ);

    public void doSarvidoLogin(DeviceData deviceData, string token, string version) =>
        send(new P_CS_SvLogin_Req { deviceData = deviceData, token = token, version = version });

    public void doSwapName(string name) => send(new P_CS_Rename_Req { nickname = name });

    public void loadBalance() => send(CS_GETSERVERADDRESS_REQ);

    /// <summary>
    /// The names differ between call and message: delayValue goes into timestamp and ext into
    /// param. The type is sent as a byte, so its values must stay below 256.
    /// </summary>
    public void sendReportDelayDataReq(int msgID, DELAY_REPORT_TYPE type, string ext, ulong delayValue) =>
        send(new P_CS_ReportDelayData_Ntf { timestamp = delayValue, msg_id = msgID, type = (byte)type, param = ext });
}
