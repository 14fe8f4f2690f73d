/*
 * Gives access to the mail rows through the lookups of DataReader.
 */
namespace brav.vrk.battle.logic.mail.etc;

public sealed class MailReader : DataReader<MailReader, MailInfo>;
