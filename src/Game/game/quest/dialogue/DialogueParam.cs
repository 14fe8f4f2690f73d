/*
 * Lets a DialogueParam name either a dialogue or a tutorial, and turns its infoID into the table
 * row to show. The type decides how infoID is read: as a dialogue id after setDialogue, as a
 * funcID after setTutorial. Instances are pooled, so a release resets the fields.
 */
using game.ui.uidata.etc;

public static partial class ProtoC
{
    public partial class DialogueParam : IClassObject
    {
        public const int NO_OPTION = -1;

        /// <summary>The lines and the menu to show; null for an unknown dialogue.</summary>
        public DialogueInfo? info => (DIALOGUE_PARAM_TYPE)type switch
        {
            DIALOGUE_PARAM_TYPE.DPT_DIALOGUE => DialogueInfoReader.getInstance().getItem(infoID),
            DIALOGUE_PARAM_TYPE.DPT_TUTORIAL => DialogueInfoReader.getInstance().getTutorialInfo(infoID),
            _ => null,
        };

        /// <summary>Compares the fields, whereas <see cref="Equals"/> compares references, which the pool relies on.</summary>
        public static bool operator ==(DialogueParam? a, DialogueParam? b) =>
            ReferenceEquals(a, b) || (a is not null && b is not null && (a.type, a.index, a.infoID) == (b.type, b.index, b.infoID));

        public static bool operator !=(DialogueParam? a, DialogueParam? b) => !(a == b);

        public override bool Equals(object? obj) => ReferenceEquals(this, obj);

        /// <summary>
        /// Goes with Equals: a hash of the fields would change whenever setDialogue or Copy refills
        /// the object.
        /// </summary>
        public override int GetHashCode() => base.GetHashCode();

        public void setDialogue(uint dialogueID) => (type, index, infoID) = ((byte)DIALOGUE_PARAM_TYPE.DPT_DIALOGUE, NO_OPTION, dialogueID);

        public void setTutorial(uint funcID, int option) => (type, index, infoID) = ((byte)DIALOGUE_PARAM_TYPE.DPT_TUTORIAL, option, funcID);

        public void Copy(DialogueParam other) => (type, index, infoID) = (other.type, other.index, other.infoID);

        /// <summary>
        /// Leaves type DPT_DIALOGUE, index -1 and infoID 0, which isValid rejects.
        /// </summary>
        public void invalid() => setDialogue(0);

        public bool isValid() => infoID != 0;

        void IClassObject.onClassObjectRelease() => invalid();
    }
}
