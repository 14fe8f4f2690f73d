/*
 * Asks the server to accept the file, then sends it piece by piece from routine while notices
 * report how much has arrived. Success depends on the confirmed total reaching the file's length,
 * not on the last chunk being sent.
 */
using brav.vrk.battle.logic.net.command;

namespace brav.uploadfile;

/// <summary>Sends an archive, one chunk a frame, and pauses while too many bytes are unconfirmed.</summary>
public sealed class UploadFilesCommand(string filename, byte[] filesData) : SessionCommand
{
    private const int UPLOADSIZE = 30_720;
    private const int WINDOW = 5 * UPLOADSIZE;

    private bool m_accepted;
    private int m_sent;
    private int m_confirmed;

    public override bool needRoutine => true;

    public override bool shouldCheckTimeOut() => false;

    public override void start()
    {
        session.sendUploadFileReq(filename, filesData.Length, offset: 0);
        onAnswer<P_SC_UploadFileDataComfirm_Ntf>(notice => onConfirmed(notice.size));
        // For an empty file routine has nothing to send, so acceptance alone completes the
        // command.
        onAnswer<P_SC_UploadFile_Ack>(ack =>
        {
            m_accepted = ack.code == 0;
            if (!m_accepted)
                finish(false); // also drops the queued deletion of the logs
            else if (filesData.Length == 0)
                finish(true);
        });
    }

    public override void routine()
    {
        // The smallest of three limits: a full chunk, the rest of the file and the room in the
        // window. With 153,600 bytes sent and none confirmed the room is 0 and sending stops; once
        // 10,000 are confirmed, the next chunk has 10,000 bytes.
        var size = Math.Min(Math.Min(UPLOADSIZE, filesData.Length - m_sent), WINDOW - (m_sent - m_confirmed));
        if (!m_accepted || size <= 0)
            return;
        var chunk = new TinyBinary();
        chunk.setData(filesData, m_sent, size);
        session.sendUploadFileData(chunk);
        m_sent += size;
    }

    private void onConfirmed(int total)
    {
        // The notice carries a running total, so it replaces the old value and isn't added to it.
        m_confirmed = total;
        var isDone = total >= filesData.Length;
        // The division is reached only while total is below the length, so the length can't be 0
        // there. 100L keeps the product from overflowing an int, which would happen above some 21
        // million bytes.
        string? text = isDone
            ? StringTable.getText("已经上传100%")
            : xstring.get().format(StringTable.getText("已经上传{0}%")!, 100L * total / filesData.Length);
        ToastModule.getInstance().show(text, ToastLocation.Low, ToastLength.Long);
        if (isDone)
            finish(true);
    }
}
