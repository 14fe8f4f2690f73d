namespace brav.vrk.battle.logic.mail;

/// <summary>The mailbox.</summary>
[Pending]
public sealed class MailControl;
