namespace brav.core;

/// <summary>An owner that is itself a record: it can be loaded from a buffer together with its controls.</summary>
public abstract class ControlOwner_Proto : ControlOwner
{
    protected ControlOwner_Proto(bool loadFromBuff)
    {
        m_loadFromBuff = isBeingRead = loadFromBuff;
        ControlOwnerRegister.setCurrentOwner(this);
    }

    /// <summary>While set, controls that are loaded belong to this owner. Its start clears this.</summary>
    public bool isBeingRead { get; private set; }

    /// <summary>Creates the controls that weren't loaded; for a new owner it also binds them to the record's fields.</summary>
    public override void initControls()
    {
        isBeingRead = false;
        for (var slot = 0; slot < m_controls.Length; slot++)
            if (!m_loadFromBuff || m_controls[slot] == null)
                addControl(slot);
        if (!m_loadFromBuff)
            controlTable.bindFields(this);
    }

    public override int start()
    {
        initControls();
        var status = startControls();
        if (status != 0)
            return status;

        if (m_loadFromBuff)
        {
            onLoadedFromBuff();
            openFromBuff();
        }
        onDataPrepared();
        return 0;
    }

    public virtual void openFromBuff() { }

    public void onLoadedFromBuff()
    {
        foreach (var control in m_controls)
            control?.openFromBuff();
    }

    public void onDataPrepared()
    {
        foreach (var control in m_controls)
            control?.onOwnerDataPrepared();
    }

    public void onLaterOpen()
    {
        foreach (var control in m_controls)
            control?.onLaterOpen();
    }

    /// <summary>Adopts a control that was created while this owner's record was loaded.</summary>
    public void registerControl(AbstractControl control)
    {
        var slot = controlTable.slotOf(control.GetType());
        if (slot < 0)
            throw new InvalidOperationException($"{control.GetType()} isn't registered for {GetType()}");
        m_controls[slot] = control;
    }
}
