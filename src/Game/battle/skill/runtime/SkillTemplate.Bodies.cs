public static partial class ProtoC
{
    // Selects and resets the bodies that several templates share.
    public partial class SkillTemplate
    {
        public void useSetAttributeBody()
        {
            type = (byte)TEMPLATE_TYPE.STT_SET_ATTRIBUTE;
            body.setAttribute ??= new();
            body.setAttribute.value = 0;
            body.setAttribute.layer = NONE;
        }

        public void useForbidBody()
        {
            type = (byte)TEMPLATE_TYPE.STT_FORBID_ABILITY;
            (body.forbidAbility ??= new()).forbidFlag = false;
        }
    }
}
